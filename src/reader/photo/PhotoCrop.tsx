import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type GestureResponderEvent, Image, type LayoutRectangle, View } from 'react-native';
import type { Area, Picked } from '@/platform/photos.types';
import { system } from '@/platform/system';
import { Cover } from '@/ui/Cover';
import { Footer, FooterButton, Header } from '@/ui/page';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { areaOf, dragFrame, gripAt, WHOLE } from './cropFrame';

/** How far a finger may miss an edge, in the screen's units. */
const REACH = 32;

interface PhotoCropProps {
  picture: Picked;
  /** Null for a picture that the pupil doesn't want after all. */
  onDone(area: Area | null): void;
}

/** Lies over the page: a photo often shows more than the words or the text that count. */
export function PhotoCrop({ picture, onDone }: PhotoCropProps) {
  const [room, setRoom] = useState<LayoutRectangle>();
  // One that can't be shown is read as a whole at once: that says what is wrong with it.
  const size = usePictureSize(picture.uri, () => onDone(areaOf(WHOLE)));
  const box = room && size && fitted(size, room);
  const { frame, dragging } = useFrame(box);
  const area = areaOf(frame);
  const inBox = (fraction: number) => `${100 * fraction}%` as const;
  // On Android a finger that drags the frame may as well have meant "back".
  const ask = () =>
    system.alert('不用这张照片？', undefined, [
      { text: '继续选择', style: 'cancel' },
      { text: '不用了', style: 'destructive', onPress: () => onDone(null) },
    ]);
  return (
    <Cover label="选择要识别的部分" onClose={ask}>
      <View style={styles.page}>
        <Header
          title="选择要识别的部分"
          titleColor={Ink.onColor}
          bgColor={DARK}
          hairline={false}
          onBackPress={() => onDone(null)}
        />
        <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
          {box && (
            <View
              {...dragging}
              accessible
              role="img"
              aria-label="照片，不拖动边框就识别整张"
              style={[box, styles.box]}
            >
              <Image source={{ uri: picture.uri }} style={styles.picture} />
              <View
                style={[
                  styles.frame,
                  {
                    left: inBox(area.left),
                    top: inBox(area.top),
                    width: inBox(area.width),
                    height: inBox(area.height),
                  },
                ]}
              >
                {CORNERS.map((corner, at) => (
                  <View key={at} style={[styles.corner, corner]} />
                ))}
              </View>
            </View>
          )}
        </View>
        <Text style={styles.hint}>拖动边框，只留下单词或课文</Text>
        <Footer style={styles.footer}>
          <FooterButton onPress={() => onDone(area)}>开始识别</FooterButton>
        </Footer>
      </View>
    </Cover>
  );
}

/** The frame, and what follows the finger that drags it. */
function useFrame(box?: { width: number; height: number }) {
  const [frame, setFrame] = useState(WHOLE);
  const start = useRef({ x: 0, y: 0, frame, grip: gripAt(frame, { x: 0.5, y: 0.5 }, { x: 0, y: 0 }) });
  if (!box) return { frame };
  const { width, height } = box;
  return {
    frame,
    dragging: {
      onStartShouldSetResponder: () => true,
      onResponderGrant({ nativeEvent }: GestureResponderEvent) {
        const { locationX, locationY, pageX: x, pageY: y } = nativeEvent;
        const point = { x: locationX / width, y: locationY / height };
        start.current = { x, y, frame, grip: gripAt(frame, point, { x: REACH / width, y: REACH / height }) };
      },
      onResponderMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
        const { x, y, grip, frame: before } = start.current;
        setFrame(dragFrame(before, grip, { x: (pageX - x) / width, y: (pageY - y) / height }));
      },
    },
  };
}

function usePictureSize(uri: string, onFail: () => void) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    Image.getSize(
      uri,
      (width, height) => setSize({ width, height }),
      () => fail(),
    );
  }, [uri]);
  return size;
}

function fitted(size: { width: number; height: number }, room: { width: number; height: number }) {
  const scale = Math.min(room.width / size.width, room.height / size.height);
  return { width: size.width * scale, height: size.height * scale };
}

const DARK = '#151718';
const corner = { width: s(24), height: s(24), borderColor: Ink.tint };
const CORNERS = [
  { left: 0, top: 0, borderLeftWidth: 4, borderTopWidth: 4 },
  { right: 0, top: 0, borderRightWidth: 4, borderTopWidth: 4 },
  { left: 0, bottom: 0, borderLeftWidth: 4, borderBottomWidth: 4 },
  { right: 0, bottom: 0, borderRightWidth: 4, borderBottomWidth: 4 },
];

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: DARK },
  // The phones' gestures for "back" begin up to 40 units from the edge.
  room: {
    flex: 1,
    marginVertical: s(20),
    marginHorizontal: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The places of touches are told within the box, not within what lies in it.
  box: { pointerEvents: 'box-only', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  frame: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: Ink.tint,
    // Darkens all that lies outside.
    boxShadow: '0 0 0 2000px rgba(0, 0, 0, 0.55)',
  },
  corner: { ...corner, position: 'absolute' },
  hint: { ...Type.label, textAlign: 'center', color: Ink.onColor },
  footer: { backgroundColor: DARK },
});
