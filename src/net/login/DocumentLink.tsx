import type { StyleProp, TextStyle } from 'react-native';
import { router } from '@/base/router';
import { Text } from '@/ui/Text';
import { Ink } from '@/ui/theme';
import { AgreementMap, type DocumentType } from './documents';

interface DocumentLinkProps {
  type: DocumentType;
  name?: string;
  style?: StyleProp<TextStyle>;
}

export function DocumentLink({ type, name = AgreementMap[type], style }: DocumentLinkProps) {
  return (
    <Text
      role="link"
      onPress={() => router.navigate('/document', { docType: type })}
      style={[style, { color: Ink.tint }]}
    >
      {`《${name}》`}
    </Text>
  );
}
