import { useState } from 'react';
import { View } from 'react-native';
import type { TopicAction } from '@/practice/actions';
import { questionText } from '@/practice/choice/choice';
import { AiTeacher } from '@/practice/frame/AiTeacher';
import { QuestionDom } from '@/practice/frame/QuestionDom';
import { Star } from '@/practice/frame/Star';
import { useBookStar } from '@/practice/useBookStar';
import { TextTap } from '@/ui/TextTap';
import { Ink, StyleSheet, s } from '@/ui/theme';
import { kidCloze, listenChoose, readChoose, select, watchChoose } from './choices';
import { cloze, complete } from './gaps';
import { listen } from './listen';
import { PracticeResultCard, RecordingTap } from './PracticeResultCard';
import { answer, ask, dictation, listenAnswer, make, readAnswer, translate } from './spoken';
import type { AnswerCardData, CardFace, CardKind, CardSource, TeacherTalk } from './types';

/** Each action whose report is made of cards has its own. */
const cards: Record<TopicAction | 'kidCloze', CardKind> = {
  answer: { face: answer, book: '错题本' },
  kidAnswer: { face: answer, book: '错题本' },
  ask: { face: ask, book: '错题本' },
  make: { face: make, book: '错题本' },
  translate: { face: translate, book: '错题本' },
  'read&answer': { face: readAnswer, book: '错题本' },
  'listen&answer': { face: listenAnswer },
  textDictation: { face: dictation },
  kidTextDictation: { face: dictation },
  listen: { face: listen, book: '好句本' },
  aiRead: { face: listen, book: '好句本' },
  cloze: { face: cloze, book: '错题本' },
  kidCloze: { face: kidCloze, book: '错题本' },
  complete: { face: complete, book: '错题本' },
  select: { face: select, book: '错题本' },
  'listen&choose': { face: listenChoose, book: '错题本' },
  'read&choose': { face: readChoose, book: '错题本' },
  'watch&choose': { face: watchChoose, book: '错题本' },
};

/** For an action without a card of its own. */
const unknownCard: CardKind = {
  face: ({ action, item, score }): CardFace => ({
    title: action || 'unknown',
    badge: score,
    rows: [{ sign: 'Q', text: item.title || questionText(item.content) }],
  }),
};

export const hasCard = (action: string) => Object.hasOwn(cards, action);
export const cardOf = (action: string) =>
  hasCard(action) ? cards[action as keyof typeof cards] : unknownCard;

interface CardProps {
  cardData: AnswerCardData;
  source: CardSource;
}

/** The answer to one question, with a star that keeps it and a teacher who explains it. */
export function Card({ cardData, source }: CardProps) {
  const { face, book } = cardOf(cardData.action);
  const shown = face(cardData, source);
  const { teacher, recording } = shown;
  return (
    <PracticeResultCard
      face={shown}
      footer={
        (book || teacher) && (
          <View style={styles.footer}>
            {teacher && <TeacherTap {...teacher} />}
            {!!recording && <RecordingTap path={recording} />}
            <View style={styles.gap} />
            {book && <BookStar data={cardData} book={book} />}
          </View>
        )
      }
    />
  );
}

function BookStar({ data, book }: { data: AnswerCardData; book: CardKind['book'] }) {
  const { isOn, toggle } = useBookStar(data, book);
  return <Star book={book} isOn={isOn} onPress={() => void toggle()} />;
}

function TeacherTap({ asked, known, ...question }: TeacherTalk) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <TextTap label="讲题" icon="laoshi1" color={Ink.soft} onPress={() => setOpen(true)} />
      {isOpen && (
        <AiTeacher
          {...question}
          questionDom={<QuestionDom asked={asked} known={known} />}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', minHeight: s(28) },
  gap: { flex: 1 },
});
