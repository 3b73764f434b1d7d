import { useEffect, useEffectEvent } from 'react';
import type { LayoutRectangle } from 'react-native';
import { BOUNCE, Moving } from '@/ui/Moving';
import { StyleSheet } from '@/ui/theme';
import { Card } from '../frame/Card';
import { useRowWidth } from './CardRow';
import { flightOf } from './fan';

interface FlightProps {
  slot: number;
  /** Where row and frame lie on the page; without them the card is there at once. */
  row?: LayoutRectangle;
  frame?: LayoutRectangle;
  onLanded(): void;
}

/** Carries the drawn card from its place in the row into the frame. */
export function Flight({ slot, row, frame, onLanded }: FlightProps) {
  const start = flightOf(slot, useRowWidth(), row, frame);
  const land = useEffectEvent(onLanded);
  const canFly = !!start;
  useEffect(() => {
    if (!canFly) land();
  }, [canFly]);
  if (!start || !frame) return null;
  return (
    <Moving
      frames={[{ ...start, opacity: 0 }, {}]}
      time={500}
      easing={BOUNCE}
      onEnd={onLanded}
      style={[styles.card, { left: frame.x, top: frame.y }]}
    >
      <Card image="hero_back.webp" width={frame.width} />
    </Moving>
  );
}

const styles = StyleSheet.create({ card: { position: 'absolute', zIndex: 1, pointerEvents: 'none' } });
