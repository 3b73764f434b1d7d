import type { ReactNode } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { secondsToMinutesSeconds } from '@/base/time';
import { IconFont } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, Radius, StyleSheet, s, shadow } from '@/ui/theme';
import type { BookCard } from '../plans/records';
import { withDots } from './planFacts';

interface CardBookProps<Book extends BookCard> {
  item: Book;
  onClick?(item: Book): void;
  /** Lies inside the card, over its lower right corner. */
  children?: ReactNode;
}

/** A book that the pupil could study next. */
export function CardBook<Book extends BookCard>({ item, onClick, children }: CardBookProps<Book>) {
  const picture = item.image || item.pic;
  const labels = [
    { icon: 'course-tag', text: item.tag ? item.tag.replace(',', '·') : withDots(item.content ?? '') },
    { icon: 'course-lv', text: item.lv || item.level },
    {
      icon: 'course-time',
      text: item.totalStudyTime ? secondsToMinutesSeconds(item.totalStudyTime) : '未学习',
    },
  ];
  return (
    <Pressable
      role={onClick ? 'button' : undefined}
      disabled={!onClick}
      onPress={() => onClick?.(item)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.frame}>
        {picture && (
          <Image source={{ uri: getFileUrl(picture) }} resizeMode="contain" style={styles.picture} />
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {item.title}
        </Text>
        <View style={styles.labels}>
          {labels.map(
            ({ icon, text }) =>
              !!text && (
                <View key={icon} style={styles.label}>
                  <IconFont name={icon} size={ms(12)} color={Colors.light.tint} />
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
      {item.new && (
        <View style={styles.ribbon}>
          <Text style={styles.ribbonText}>New</Text>
        </View>
      )}
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: s(12),
    padding: s(12),
    borderRadius: s(Radius.default),
    backgroundColor: '#fff',
    ...shadow('rgba(30, 90, 70, 0.08)', 0, 2, 8),
  },
  pressed: { opacity: 0.8 },
  frame: {
    width: s(66),
    height: s(88),
    borderRadius: s(Radius.small),
    overflow: 'hidden',
    backgroundColor: '#EDF5F2',
  },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, justifyContent: 'space-evenly' },
  title: { fontSize: ms(16), lineHeight: ms(22), fontWeight: '600', color: Colors.light.text },
  labels: { flexDirection: 'row', gap: s(10) },
  label: { flexDirection: 'row', alignItems: 'center', gap: s(3), flexShrink: 1 },
  small: { flexShrink: 1, fontSize: ms(12), lineHeight: ms(17), color: hexAlpha(Colors.light.text, 0.6) },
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
  ribbonText: { fontSize: ms(11), lineHeight: ms(18), fontWeight: '600', color: '#fff' },
});
