import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import { DocumentLink } from './DocumentLink';
import { documentTypes } from './documents';

interface SectionAgreementProps {
  agreed: boolean;
  onChange(agreed: boolean): void;
  style?: StyleProp<ViewStyle>;
}

/** The whole line ticks the box, but for its links. */
export function SectionAgreement({ agreed, onChange, style }: SectionAgreementProps) {
  const toggle = () => onChange(!agreed);
  return (
    <View style={[styles.line, style]}>
      <Pressable
        role="checkbox"
        aria-checked={agreed}
        aria-label="我已阅读并同意"
        hitSlop={s(14)}
        onPress={toggle}
        style={[styles.box, agreed && styles.ticked]}
      >
        {agreed && <IconFont name="duihao" size={ms(12)} color="#fff" />}
      </Pressable>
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
    borderColor: hexAlpha(Colors.light.text, 0.3),
    backgroundColor: '#fff',
  },
  ticked: { borderColor: Colors.light.tint, backgroundColor: Colors.light.tint },
  titles: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1 },
  text: { fontSize: ms(13), lineHeight: ms(20), color: hexAlpha(Colors.light.text, 0.6) },
});
