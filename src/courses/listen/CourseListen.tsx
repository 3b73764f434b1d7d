import { useState } from 'react';
import { View } from 'react-native';
import { useStore } from '@/base/Store';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import { ListenControls, ListenText, useShowZhSubtitle, ZhSubtitleSwitch } from '@/practice/listening';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Pending } from '@/ui/Pending';
import { TextTap } from '@/ui/TextTap';
import { ThemedButton } from '@/ui/ThemedButton';
import { Ground, Radius, StyleSheet, s } from '@/ui/theme';
import { useTurnedTablet } from '@/ui/useTurnedTablet';
import { AddUnits } from './AddUnits';
import { ListedUnits } from './ListedUnits';
import { NowPlaying } from './NowPlaying';
import { usePlayList } from './usePlayList';

/** The page "/course/listen": the pupil's own list of units, to hear in the background. */
export function CourseListen() {
  const playList = usePlayList();
  const { units, failed, entry, heard } = useStore(playList);
  const [isAdding, setAdding] = useState(false);
  const [showsText, showText] = useState(false);
  const [showsChinese, showChinese] = useShowZhSubtitle();
  // A turned tablet has room for both the list and the text.
  const isWide = useTurnedTablet();
  const seesText = isWide || showsText;
  const seesList = isWide || !showsText;

  const add = <TextTap icon="add" label="添加" onPress={() => setAdding(true)} />;
  const chinese = <ZhSubtitleSwitch value={showsChinese} onValueChange={showChinese} />;
  const isEmpty = !units?.length;
  return (
    <View style={styles.page}>
      <HeaderPlan
        // The header keeps the width of its right side from the first drawing: other buttons need a new one.
        key={String(showsText)}
        title="磨耳朵"
        rightNode={
          !isEmpty && (
            <View style={styles.right}>
              {seesText && chinese}
              {seesList && add}
            </View>
          )
        }
      />
      {!units && <Pending failed={failed} onRetry={playList.open} />}
      {units && isEmpty && (
        <EmptyNotice text="把课本和单词书的单元加进来，熄屏也能听" picture="oral_bg">
          <ThemedButton onPress={() => setAdding(true)}>添加内容</ThemedButton>
        </EmptyNotice>
      )}
      {!isEmpty && (
        <>
          <View style={styles.body}>
            {seesList && <ListedUnits playList={playList} />}
            {seesText && (
              <View style={[styles.text, isWide && styles.sheet]}>
                {heard && (
                  <ListenText
                    key={`${entry?.content.tbcId} ${showsChinese}`}
                    listening={playList.listening}
                    title={entry?.content.title}
                    sentences={heard.sentences}
                    showsChinese={showsChinese}
                  />
                )}
                {entry && !heard && <Pending failed={failed} onRetry={playList.reload} />}
              </View>
            )}
          </View>
          <ListenControls
            listening={playList.listening}
            head={
              entry && (
                <NowPlaying
                  entry={entry}
                  other={isWide ? undefined : showsText ? '播放列表' : '看文本'}
                  onOther={() => showText(!showsText)}
                />
              )
            }
          />
        </>
      )}
      <AddUnits show={isAdding} setShow={setAdding} playList={playList} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.backdrop },
  right: { flexDirection: 'row', alignItems: 'center', gap: s(16) },
  body: { flex: 1, flexDirection: 'row' },
  text: { flex: 1, backgroundColor: Ground.page },
  sheet: { borderTopLeftRadius: s(Radius.big) },
});
