import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyBoardWithBubble, PressableScale, type TypedKey, type TypingWays } from '@/practice/typing';
import { IconFont, type IconName } from '@/ui/IconFont';
import { TapShield } from '@/ui/TapShield';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

export interface TypedBarProps {
  ways: TypingWays;
  /** Whether the phone's keyboard, or its room, is under the bar. */
  isLifted: boolean;
  isSubmitted: boolean;
  /** What leads on before the answer is handed in. */
  confirm: { name: string; disable: boolean; press(): void };
  onNext(): void;
  onBack(): void;
  onClear(): void;
  /** Where no keyboard on the screen has the key. */
  onDelete(): void;
  onKey(key: TypedKey): void;
}

/** Under the blanks: back, clear, on, and the app's own keyboard where there is no other. */
export function TypedBar({ ways, isLifted, isSubmitted, confirm, onNext, ...on }: TypedBarProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ paddingBottom: isLifted || ways.drawn ? 0 : Math.max(bottom, s(30)) }}>
      <View style={styles.buttons}>
        <BarButton label="上一个" icon="left" onPress={on.onBack} />
        {ways.capture && <BarButton label="删除" onPress={on.onDelete} />}
        <BarButton label="清空" icon={ways.capture ? undefined : 'qingkong'} onPress={on.onClear} />
        {isSubmitted ? (
          <BarButton label="下一个" icon="right" onPress={onNext} />
        ) : (
          <BarButton label={confirm.name} disabled={confirm.disable} onPress={confirm.press} isMain />
        )}
        {isSubmitted && <TapShield />}
      </View>
      {ways.drawn && (
        <KeyBoardWithBubble
          clickHandler={on.onKey}
          confirmType={{
            name: isSubmitted ? '下一题' : confirm.name,
            disable: !isSubmitted && confirm.disable,
            background: Ink.tint,
            click: isSubmitted ? onNext : confirm.press,
          }}
        />
      )}
    </View>
  );
}

interface BarButtonProps {
  label: string;
  /** In place of the label. */
  icon?: IconName;
  isMain?: boolean;
  disabled?: boolean;
  onPress(): void;
}

const BarButton = ({ label, icon, isMain, disabled, onPress }: BarButtonProps) => (
  <PressableScale
    aria-label={label}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    hitSlop={{ top: 10, bottom: 10, left: 12, right: 12 }}
    style={styles.button}
  >
    {icon ? (
      <IconFont name={icon} size={ms(20)} color={Ink.strong} />
    ) : (
      <Text style={[styles.label, isMain && styles.main, disabled && styles.off]}>{label}</Text>
    )}
  </PressableScale>
);

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Ground.page,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Ink.line,
  },
  button: { flex: 1, height: s(48), alignItems: 'center', justifyContent: 'center' },
  label: { ...Type.lead, color: Ink.strong },
  main: { fontWeight: '600', color: Ink.tint },
  off: { color: Ink.faint },
});
