import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { StyleSheet } from './theme';

/** The longest time between the two taps of a double tap, in ms. */
const DOUBLE_TAP = 350;

/**
 * Lies over something that has just taken the place of what the pupil tapped. The second tap of a double tap, meant for
 * what was there before, does nothing.
 */
export function TapShield() {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return isOver ? null : <View style={styles.shield} />;
}

const styles = StyleSheet.create({ shield: { ...StyleSheet.absoluteFill, zIndex: 10 } });
