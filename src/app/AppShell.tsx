import { type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { isAndroid } from '@/base/device';
import { useStore } from '@/base/Store';
import { useAuth } from '@/net/auth';
import { useNativeDriver } from '@/ui/animation';
import { startCover } from '@/ui/startCover';
import { Ground, StyleSheet } from '@/ui/theme';

const SHOWN_FOR = 1500;
startCover.set(isAndroid);

const FADE = { duration: 250, useNativeDriver };

/** Android has no launch screen of its own: a picture covers the app until it knows who is signed in. */
export function AppShell({ children }: { children: ReactNode }) {
  const { loading } = useAuth();
  const covered = useStore(startCover);
  return (
    <View style={styles.fill}>
      {children}
      {covered && <StartupPicture ready={!loading} />}
    </View>
  );
}

function StartupPicture({ ready }: { ready: boolean }) {
  const [cover] = useState(() => new Animated.Value(1));
  const [picture] = useState(() => new Animated.Value(0));
  const [seen, setSeen] = useState(false);

  useEffect(() => {
    Animated.timing(picture, { toValue: 1, ...FADE }).start();
    const timer = setTimeout(() => setSeen(true), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [picture]);

  const leaving = seen && ready;
  useEffect(() => {
    if (!leaving) return;
    Animated.timing(cover, { toValue: 0, ...FADE }).start(({ finished }) => {
      if (finished) startCover.set(false);
    });
  }, [leaving, cover]);

  return (
    <Animated.View aria-hidden style={[styles.cover, { opacity: cover }]}>
      <Animated.Image
        source={require('@/assets/img/startup/app-launch.webp')}
        resizeMode="cover"
        style={[styles.picture, { opacity: picture }]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Ground.page },
  picture: { width: '100%', height: '100%' },
});
