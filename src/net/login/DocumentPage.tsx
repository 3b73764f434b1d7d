import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FileError, getText } from '@/base/files';
import { useLoaded } from '@/base/useLoaded';
import { WebView } from '@/platform/WebView';
import { Pending } from '@/ui/Pending';
import { PlainPage } from '@/ui/page';
import { StyleSheet, s } from '@/ui/theme';
import { documentPage, documentTitle, readDocumentType } from './documents';

export function DocumentPage({ route }: { route: { params?: { docType?: unknown } } }) {
  const type = readDocumentType(route.params?.docType);
  const title = documentTitle(type);
  return <PlainPage title={title}>{!!type && <DocumentText type={type} title={title} />}</PlainPage>;
}

function DocumentText({ type, title }: { type: string; title: string }) {
  const { bottom } = useSafeAreaInsets();
  const { answer: fragment, failed, retry } = useLoaded(() => getDocument(type), type);
  if (fragment === undefined) return <Pending failed={failed} onRetry={retry} />;
  if (!fragment) return null;
  return (
    <WebView
      title={title}
      source={{ html: documentPage(fragment, Math.max(s(20), bottom)) }}
      // An agreement links to those of the partners that it names.
      originWhitelist={['*']}
      style={styles.text}
    />
  );
}

/** Empty for a document that the storage doesn't have. */
const getDocument = (type: string) =>
  getText(`assets/agreement/${type}.txt`).catch((error: unknown) => {
    console.warn('get agreement error', error);
    if (error instanceof FileError && error.status === 404) return '';
    throw error;
  });

const styles = StyleSheet.create({
  text: { flex: 1 },
});
