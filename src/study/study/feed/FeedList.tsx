import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { touches, viewOf } from '@/ui/list/listView';
import { StyleSheet, s } from '@/ui/theme';
import type { FeedState, LessonFeed } from './LessonFeed';
import type { FeedRow } from './units';

interface FeedListProps extends Pick<FeedState, 'rows' | 'firstRow' | 'veiled'> {
  feed: LessonFeed;
  renderRow(row: FeedRow): ReactElement;
}

/** Milliseconds without movement after which the list counts as settled. */
const REST = 150;
/** Milliseconds between two looks at a moving list. The list itself draws at every frame. */
const PACE = 100;

/** Keeps the lessons on screen in place while others come in above them. */
export function FeedList({ feed, rows, firstRow, veiled, renderRow }: FeedListProps) {
  const list = useRef<FlashListRef<FeedRow>>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const told = useRef(0);
  useEffect(
    () => () => {
      clearTimeout(rest.current);
      feed.attach(undefined);
    },
    [feed],
  );
  function waitForRest() {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      // A new list is attached once it has settled: before, it would lose its place to lessons that come in above.
      feed.attach(viewOf(list));
      feed.moved();
      feed.onScrollSettled();
    }, REST);
  }
  function follow() {
    waitForRest();
    if (Date.now() - told.current < PACE) return;
    told.current = Date.now();
    feed.moved();
  }
  return (
    <View
      testID="feed"
      style={[styles.fill, veiled && styles.veiled]}
      onLayout={({ nativeEvent }) => nativeEvent.layout.height || feed.collapsed()}
      {...touches(feed.touched)}
    >
      <FlashList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => renderRow(item)}
        initialScrollIndex={firstRow}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        onScroll={follow}
        onContentSizeChange={feed.moved}
        onLoad={waitForRest}
        contentContainerStyle={styles.content}
      />
    </View>
  );
}

const keyOf = ({ key }: FeedRow) => key;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  veiled: { opacity: 0 },
  content: { paddingHorizontal: s(16), paddingBottom: s(20) },
});
