import { useState } from 'react';
import { Image, Pressable, useWindowDimensions, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { type PagePath, router } from '@/base/router';
import { StyleSheet, s } from '@/ui/theme';
import { PhotoEntrySheet } from './sheets';

/** The pictures carry their labels. */
const tiles: { label: string; picture: string; route?: PagePath }[] = [
  { label: '学音标', picture: '/assets/discover/study-ipa.png', route: '/course/ipa' },
  { label: '磨耳朵', picture: '/assets/discover/study-listen.png', route: '/course/listen' },
  { label: '练口语', picture: '/assets/discover/study-talk.png', route: '/course/talk' },
  { label: '拍照学', picture: '/assets/discover/study-photo.png' },
];

/** Four ways to learn without a plan. */
export function Recommend() {
  const { width } = useWindowDimensions();
  const [photo, setPhoto] = useState(false);
  const side = Math.min((width - s(76)) / 4, s(96));
  return (
    <View style={styles.row}>
      {tiles.map(({ label, picture, route }) => (
        <Pressable
          key={label}
          role="button"
          aria-label={label}
          onPress={() => (route ? router.navigate(route) : setPhoto(true))}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <Image source={{ uri: getFileUrl(picture) }} style={{ width: side, height: side }} />
        </Pressable>
      ))}
      <PhotoEntrySheet show={photo} setShow={setPhoto} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: s(12) },
  pressed: { opacity: 0.7, transform: [{ scale: 0.97 }] },
});
