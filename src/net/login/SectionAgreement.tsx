import { type StyleProp, View, type ViewStyle } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { DocumentLink } from './DocumentLink';
import { documentTypes } from './documents';

interface SectionAgreementProps {
  agreed: boolean;
  onChange(agreed: boolean): void;
  style?: StyleProp<ViewStyle>;
}

/** The agreements' box with its line. A tap anywhere but on a link ticks the box. */
export function SectionAgreement({ agreed, onChange, style }: SectionAgreementProps) {
  const toggle = () => onChange(!agreed);
  return (
    <View style={[styles.line, style]}>
      <Tap
        role="checkbox"
        aria-checked={agreed}
        label="我已阅读并同意"
        hitSlop={s(14)}
        onPress={toggle}
        style={[styles.box, agreed && styles.ticked]}
      >
        {agreed && <IconFont name="duihao" size={ms(12)} color={Ink.onColor} />}
      </Tap>
      {/* Each title stays whole: the line breaks between them. */}
      <View style={styles.titles}>
        <Text onPress={toggle} style={styles.text}>
          我已阅读并同意
        </Text>
        {documentTypes.map((type) => (
          <DocumentLink key={type} type={type} style={styles.text} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: s(8) },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ms(18),
    height: ms(18),
    marginTop: ms(1),
    borderRadius: ms(9),
    borderWidth: 1,
    borderColor: Ink.faint,
    backgroundColor: Ground.page,
  },
  ticked: { borderColor: Colors.light.tint, backgroundColor: Colors.light.tint },
  titles: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1 },
  text: { ...Type.note, color: Ink.soft },
});
