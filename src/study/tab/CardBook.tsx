import type { ReactNode } from 'react';
import { View } from 'react-native';
import { secondsToMinutesSeconds } from '@/base/time';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, Radius, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import type { BookCard } from '../plans/records';
import { BookCover } from './BookCover';
import { withDots } from './planFacts';

interface CardBookProps<Book extends BookCard> {
  item: Book;
  onClick?(item: Book): void;
  /** Lies inside the card, over its lower right corner. */
  children?: ReactNode;
}

/** A book that the pupil could study next. */
export function CardBook<Book extends BookCard>({ item, onClick, children }: CardBookProps<Book>) {
  const labels = [
    { icon: 'course-tag', text: item.tag ? item.tag.replace(',', '·') : withDots(item.content ?? '') },
    { icon: 'course-lv', text: item.lv || item.level },
    {
      icon: 'course-time',
      text: item.totalStudyTime ? secondsToMinutesSeconds(item.totalStudyTime) : '未学习',
    },
  ];
  const spoken = [item.title, ...labels.map(({ text }) => text), item.info].filter(Boolean).join(' ');
  const content = (
    <>
      <BookCover path={item.image || item.pic} width={66} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {item.title}
        </Text>
        <View style={styles.labels}>
          {labels.map(
            ({ icon, text }) =>
              !!text && (
                <View key={icon} style={styles.label}>
                  <IconFont name={icon} size={ms(12)} color={Ink.tint} />
                  <Text numberOfLines={1} style={styles.small}>
                    {text}
                  </Text>
                </View>
              ),
          )}
        </View>
        {/* The full-width space keeps the line's height. */}
        <Text numberOfLines={1} style={[styles.small, !!children && styles.besideChildren]}>
          {item.info || '　'}
        </Text>
      </View>
      {!!item.new && (
        <View style={styles.ribbon}>
          <Text style={styles.ribbonText}>New</Text>
        </View>
      )}
      {children}
    </>
  );
  return onClick ? (
    <Tap label={spoken} onPress={() => onClick(item)} style={styles.card}>
      {content}
    </Tap>
  ) : (
    <View style={styles.card}>{content}</View>
  );
}

const styles = StyleSheet.create({
  card: { ...smallCard, flexDirection: 'row', gap: s(12), padding: s(12) },
  texts: { flex: 1, justifyContent: 'space-evenly' },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  labels: { flexDirection: 'row', gap: s(10) },
  label: { flexDirection: 'row', alignItems: 'center', gap: s(3), flexShrink: 1 },
  small: { ...Type.tiny, flexShrink: 1, color: Ink.soft },
  besideChildren: { marginRight: s(88) },
  ribbon: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: s(8),
    borderTopRightRadius: s(Radius.default),
    borderBottomLeftRadius: s(Radius.default),
    backgroundColor: Colors.light.red,
  },
  ribbonText: { ...Type.tiny, fontWeight: '600', color: Ink.strong },
});
