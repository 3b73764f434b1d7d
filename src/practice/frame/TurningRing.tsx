import { View } from 'react-native';
import { Moving } from '@/ui/Moving';
import { s } from '@/ui/theme';

interface TurningRingProps {
  /** The ring's width in design units. */
  size?: number;
  /** Milliseconds for a full turn. */
  time?: number;
  /** The colours of the ring and of its bright quarter. */
  colors?: readonly [ring: string, quarter: string];
}

/** A ring that turns for as long as it is mounted. */
export function TurningRing({ size = 17, time = 2000, colors = ['#E0E0FF', '#6663E1'] }: TurningRingProps) {
  const [borderColor, borderTopColor] = colors;
  return (
    <Moving frames={[{ turn: 0 }, { turn: 360 }]} time={time} repeats>
      <View
        style={{
          width: s(size),
          height: s(size),
          borderRadius: s(size / 2),
          borderWidth: s(3),
          borderColor,
          borderTopColor,
        }}
      />
    </Moving>
  );
}
