import { useState } from 'react';
import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Canvas } from '@/ui/icons/Canvas';
import type { Drawing } from '@/ui/icons/drawing';
import { Text } from '@/ui/Text';
import { StyleSheet, shadow } from '@/ui/theme';
import { UNIT } from './AnswerButton';
import { PressableScale } from './PressableScale';
import type { InputMode } from './ways';

export const modeLabel: Readonly<Record<InputMode, string>> = {
  letters: '字母块输入',
  blocks: '词块输入',
  keyboard: '键盘输入',
  handwriting: '手写输入',
};

interface ModePickerProps<Mode extends InputMode> {
  mode: Mode;
  /** The modes on offer. Two are swapped by a tap, more make a menu. */
  modes: readonly Mode[];
  onSelect(mode: Mode): void;
  disabled?: boolean;
  /** Names a swap that is a switch: on unless the answer is put together from parts. */
  switchLabel?: string;
}

/** How the pupil answers, and the way to another. */
export function ModePicker<Mode extends InputMode>({
  mode,
  modes,
  onSelect,
  ...props
}: ModePickerProps<Mode>) {
  const [isOpen, setOpen] = useState(false);
  const other = modes.length === 2 ? modes.find((one) => one !== mode) : undefined;
  const label = modeLabel[mode];
  const spoken = other
    ? {
        'aria-label': props.switchLabel ?? `切换输入方式，当前${label}`,
        accessibilityHint: `切换为${modeLabel[other]}`,
        ...(props.switchLabel && {
          role: 'switch' as const,
          'aria-checked': mode !== 'letters',
          'aria-valuetext': label,
        }),
      }
    : { 'aria-label': `输入方式，当前${label}`, 'aria-expanded': isOpen };
  return (
    <View style={styles.place}>
      <PressableScale
        {...spoken}
        scaleTo={0.96}
        disabled={props.disabled}
        onPress={() => (other ? onSelect(other) : setOpen(!isOpen))}
        style={styles.trigger}
      >
        <View style={styles.row}>
          <ModeIcon mode={mode} color={TRIGGER} />
          <Text style={styles.label}>{label}</Text>
          {other ? (
            <Text style={styles.label}>⇄</Text>
          ) : (
            <IconFont name="arrow-down" size={13 * UNIT} color={TRIGGER} />
          )}
        </View>
      </PressableScale>
      {isOpen && (
        <View role="menu" style={styles.menu}>
          {modes.map((one) => (
            <PressableScale
              key={one}
              role="menuitem"
              aria-label={modeLabel[one]}
              aria-selected={one === mode}
              scaleTo={0.96}
              onPress={() => {
                setOpen(false);
                onSelect(one);
              }}
              style={[styles.item, one === mode && styles.current]}
            >
              <View style={styles.row}>
                <ModeIcon mode={one} color={MENU} />
                <Text style={[styles.label, styles.itemLabel]}>{modeLabel[one]}</Text>
                {one === mode && <IconFont name="duihao" size={16 * UNIT} color={MENU} />}
              </View>
            </PressableScale>
          ))}
        </View>
      )}
    </View>
  );
}

const TRIGGER = '#405B4D';
const MENU = '#17613B';

type Box = [x: number, y: number, width: number, height: number];
const boxes = (...list: Box[]): Drawing => ({
  shapes: list.map(([x, y, width, height]) => ['rect', { x, y, width, height, rx: 1 }]),
  box: 16,
  weight: 1.3,
});
const letters = boxes([1.5, 1.5, 5.5, 5.5], [9, 1.5, 5.5, 5.5], [1.5, 9, 5.5, 5.5], [9, 9, 5.5, 5.5]);
const blocks = boxes([1.5, 7, 5.5, 7.5], [7, 9, 6, 5.5], [9, 1.5, 5.5, 5.5]);

export function ModeIcon({ mode, color }: { mode: InputMode; color: string }) {
  if (mode === 'letters' || mode === 'blocks') {
    return <Canvas drawing={mode === 'letters' ? letters : blocks} size={15 * UNIT} color={color} />;
  }
  return <IconFont name={mode === 'keyboard' ? 'Keyboard' : 'xiezuo'} size={16 * UNIT} color={color} />;
}

const styles = StyleSheet.create({
  place: { zIndex: 2, alignSelf: 'center' },
  trigger: {
    height: 36 * UNIT,
    justifyContent: 'center',
    borderRadius: 18 * UNIT,
    paddingHorizontal: 14 * UNIT,
    backgroundColor: '#F2F6F3',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { fontSize: 14 * UNIT, fontWeight: '600', color: TRIGGER },
  menu: {
    position: 'absolute',
    top: 37 * UNIT,
    left: 0,
    width: 184 * UNIT,
    borderRadius: 12,
    padding: 4,
    backgroundColor: '#fff',
    ...shadow('rgba(17, 24, 28, 0.18)', 0, 4, 16),
  },
  item: { minHeight: 44, justifyContent: 'center', borderRadius: 9, paddingHorizontal: 12 },
  current: { backgroundColor: '#E7F5EC' },
  itemLabel: { flex: 1, color: MENU },
});
