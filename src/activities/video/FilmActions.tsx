import { View } from 'react-native';
import type { VideoBookEntry } from '@/base/records';
import { shareModal } from '@/net/share';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { saveSharedPracticeData } from '@/practice/sharedPractice';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useVideoFavourite } from './useVideoFavourite';

interface FilmActionsProps {
  visit: ActivityVisit;
  /** The film's name in the video book; empty while there is no film. */
  name: string;
  film: Pick<VideoBookEntry, 'action' | 'videoUri' | 'videoName' | 'videoDate'>;
  /** The lesson's title when empty. */
  shareTitle?: string;
  imageUrl?: string;
}

/** Under a film: keep it, and show the lesson to a friend. */
export function FilmActions({ visit, name, film, shareTitle, imageUrl }: FilmActionsProps) {
  const { params, services } = visit;
  const { isFavourite, toggle } = useVideoFavourite(visit, name, () => ({
    action: film.action,
    videoUri: film.videoUri,
    videoName: film.videoName,
    bookName: params.tbTitle,
    videoDate: film.videoDate,
    curPractice: params,
  }));

  function share() {
    const usId = services.studentId() ?? undefined;
    // The card can be sent meanwhile; its lesson is there before a friend opens it.
    saveSharedPracticeData(params, { usId }).catch(() => {});
    void shareModal.open({
      title: shareTitle || visit.title || '视频学习',
      path: `/practice?userId=${usId}`,
      imageUrl,
    });
  }

  return (
    <View style={styles.row}>
      <Action
        icon={isFavourite ? 'star-fill' : 'star'}
        color={isFavourite ? Colors.light.gold : undefined}
        text="收藏"
        isOn={isFavourite}
        disabled={!name}
        onPress={() => void toggle()}
      />
      <Action icon="foot-share" text="分享" onPress={share} />
    </View>
  );
}

interface ActionProps {
  icon: IconName;
  color?: string;
  text: string;
  /** For a button that stays pressed: whether it is. */
  isOn?: boolean;
  disabled?: boolean;
  onPress(): void;
}

const Action = ({ icon, color = Ink.soft, text, isOn, disabled, onPress }: ActionProps) => (
  <Tap
    label={text}
    aria-pressed={isOn}
    disabled={disabled}
    onPress={onPress}
    style={[styles.action, disabled && styles.off]}
  >
    <IconFont name={icon} size={ms(18)} color={color} />
    <Text style={styles.text}>{text}</Text>
  </Tap>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: s(12) },
  action: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    height: s(40),
    borderRadius: s(20),
    backgroundColor: Ground.quiet,
  },
  off: { opacity: 0.5 },
  text: { ...Type.label, color: Ink.soft },
});
