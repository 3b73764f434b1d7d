import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { router } from '@/base/router';
import { device } from '@/platform/device';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, hexAlpha, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { type NewsItem, resolveNewsAction, selectNewsForPlatform } from './newsRules';

const HEIGHT = s(56);

/** One piece of news at a time; a swipe up or down brings the next. */
export function News({ data }: { data?: unknown }) {
  const items = selectNewsForPlatform(data, device.os);
  const [at, setAt] = useState(0);
  // The card stands empty until the news are known, so that nothing below it moves under a finger.
  if (!data) return <View style={styles.card} />;
  if (!items.length) return null;
  return (
    <View role="region" aria-label="新鲜事" style={styles.card}>
      <ScrollView
        pagingEnabled
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setAt(Math.round(nativeEvent.contentOffset.y / HEIGHT))}
      >
        {items.map((item, i) => (
          <Entry key={i} item={item} />
        ))}
      </ScrollView>
      {items.length > 1 && (
        <View aria-hidden style={styles.dots}>
          {items.map((_, i) => (
            <View key={i} style={[styles.dot, i === at && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

function Entry({ item }: { item: NewsItem }) {
  const { type, title, badgeBg, badgeColor, style } = item;
  const action = resolveNewsAction(item);
  function open() {
    if (action.kind === 'internal') router.follow(action.path);
    if (action.kind === 'external')
      router.navigate('/webview', { title: type || '穗岚书舟', url: action.url });
  }
  const opens = action.kind !== 'none';
  const content = (
    <>
      <View style={[styles.badge, { backgroundColor: badgeBg || hexAlpha(Colors.light.tint, 0.15) }]}>
        <Text style={[styles.badgeText, { color: badgeColor || Colors.light.tint }]}>{type || 'News'}</Text>
      </View>
      <Text numberOfLines={1} style={[styles.title, style]}>
        {title}
      </Text>
      {opens && <IconFont name="right" size={ms(14)} color={Ink.faint} />}
    </>
  );
  return opens ? (
    <Tap label={`${type || 'News'} ${title}`} onPress={open} style={styles.entry}>
      {content}
    </Tap>
  ) : (
    <View style={styles.entry}>{content}</View>
  );
}

const styles = StyleSheet.create({
  card: { ...smallCard, flexDirection: 'row', height: HEIGHT },
  entry: { flexDirection: 'row', alignItems: 'center', gap: s(8), height: HEIGHT, paddingHorizontal: s(12) },
  badge: { paddingHorizontal: s(8), paddingVertical: s(2), borderRadius: s(6) },
  badgeText: { ...Type.tiny, fontWeight: '600' },
  title: { ...Type.label, flex: 1, color: Ink.strong },
  dots: { justifyContent: 'center', gap: s(4), paddingRight: s(10) },
  dot: { width: s(4), height: s(4), borderRadius: s(2), backgroundColor: Ink.line },
  current: { height: s(10), backgroundColor: Colors.light.tint },
});
