import { View } from 'react-native';
import { IconTap } from './IconTap';
import { Text } from './Text';
import { column, hexAlpha, Ink, StyleSheet, s, Type, useThemeColor } from './theme';
import type { UnionModalProps } from './UnionModal';

export function ModalHeader({ type = 'bottom', header, title, after, showClose, ...props }: UnionModalProps) {
  const text = useThemeColor({ light: props.lightColor, dark: props.darkColor }, 'text');
  if (header !== undefined) return header;
  if (!title && !after && !showClose) return null;
  const centred = type !== 'bottom';
  return (
    <View style={props.headerHairline && styles.hairline}>
      <View style={[styles.header, centred ? styles.centred : column]}>
        {!!title && (
          <Text
            role="heading"
            style={[
              styles.title,
              { color: text },
              showClose && (centred ? styles.betweenClose : styles.besideClose),
              props.titleStyle,
            ]}
          >
            {title}
          </Text>
        )}
        {!!after && (
          <Text style={[styles.after, centred && styles.afterCentred, props.afterStyle]}>{after}</Text>
        )}
        {showClose && (
          <IconTap
            label="关闭"
            icon="cha"
            size={12}
            color={text}
            onPress={() => props.onClose?.()}
            style={[styles.close, { backgroundColor: hexAlpha(text, 0.05) }]}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: s(44), paddingHorizontal: s(20), paddingTop: s(20), paddingBottom: s(8) },
  centred: { alignItems: 'center' },
  hairline: {
    paddingBottom: s(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Ink.line,
  },
  title: { ...Type.title, fontWeight: '600' },
  besideClose: { marginRight: s(28) },
  betweenClose: { marginHorizontal: s(28) },
  after: { ...Type.label, marginTop: s(8), color: hexAlpha(Ink.strong, 0.5) },
  afterCentred: { ...Type.note, textAlign: 'center' },
  close: {
    position: 'absolute',
    top: s(16),
    right: s(16),
    width: s(28),
    height: s(28),
    borderRadius: s(14),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
