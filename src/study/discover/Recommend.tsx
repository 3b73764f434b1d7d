import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { type PagePath, router } from '@/base/router';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { StyleSheet, s } from '@/ui/theme';
import { PhotoEntrySheet } from './sheets';

/** The tiles of the page. Their labels are part of the pictures. */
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
        <Tap key={label} label={label} onPress={() => (route ? router.navigate(route) : setPhoto(true))}>
          <Picture path={picture} style={{ width: side, height: side }} />
        </Tap>
      ))}
      <PhotoEntrySheet show={photo} setShow={setPhoto} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: s(12) },
});
