import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { isTablet } from '@/base/device';
import { ActivityPage, type ActivityPageProps } from '@/practice/activity/ActivityPage';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { SpokenButtons, TOO_EARLY } from '@/practice/speaking/SpokenButtons';
import type { Spoken } from '@/practice/speaking/useSpoken';
import type { WordDefinition } from '@/practice/word/definitions';
import { usePicturesAhead } from '@/practice/word/usePicturesAhead';
import { WordPicture, type WordPictureProps } from '@/practice/word/WordPicture';
import { StyleSheet, s } from '@/ui/theme';
import { SkipKnown } from './SkipKnown';

interface SpokenWordPageProps
  extends Pick<ActivityPageProps<WordDefinition>, 'title' | 'headerLeft' | 'onNext'>,
    Omit<WordPictureProps, 'children'> {
  visit: ActivityVisit<WordDefinition>;
  spoken: Spoken;
  /** Over the picture. */
  badge?: ReactNode;
  canHear?: boolean;
  /** In place of the button that plays the model. */
  button?: ReactNode;
  /** Whether the word can still be skipped as known. */
  canSkip?: boolean;
  children: ReactNode;
}

/** The page of a word, or of its example, that the pupil says: its picture, and what belongs to it. */
export function SpokenWordPage({ visit, spoken, canSkip, children, ...props }: SpokenWordPageProps) {
  const { definition, variant, hasCard } = props;
  const { cups, bar } = spoken;
  usePicturesAhead(visit, variant);

  return (
    <ActivityPage
      visit={visit}
      title={props.title}
      headerLeft={props.headerLeft}
      cups={cups}
      bar={bar}
      onNext={props.onNext}
      tooEarly={TOO_EARLY}
      buttons={
        <SpokenButtons spoken={spoken} canHear={props.canHear}>
          {props.button}
        </SpokenButtons>
      }
    >
      <ScrollView contentContainerStyle={[styles.content, !canSkip && styles.last]}>
        <WordPicture definition={definition} variant={variant} hasCard={hasCard}>
          {props.badge}
        </WordPicture>
        {children}
      </ScrollView>
      {canSkip && <SkipKnown isHidden={bar.show} onPress={visit.skipKnown} />}
    </ActivityPage>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: s(16), paddingBottom: s(12) },
  // On phones the main button rises above the footer.
  last: { paddingBottom: s(isTablet ? 12 : 28) },
});
