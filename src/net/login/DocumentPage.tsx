import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FileError, getText } from '@/base/files';
import { WebView } from '@/platform/WebView';
import { Pending } from '@/ui/Pending';
import { Header } from '@/ui/page';
import { StyleSheet, s } from '@/ui/theme';
import { documentPage, documentTitle, readDocumentType } from './documents';

export function DocumentPage({ route }: { route: { params?: { docType?: unknown } } }) {
  const type = readDocumentType(route.params?.docType);
  const title = documentTitle(type);
  return (
    <View style={styles.page}>
      <Header title={title} />
      {!!type && <DocumentText key={type} type={type} title={title} />}
    </View>
  );
}

function DocumentText({ type, title }: { type: string; title: string }) {
  const { bottom } = useSafeAreaInsets();
  const { fragment, failed, retry } = useDocument(type);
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
function useDocument(type: string) {
  const [fragment, setFragment] = useState<string>();
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    if (failed) return;
    let open = true;
    getText(`assets/agreement/${type}.txt`).then(
      (text) => open && setFragment(text),
      (error: unknown) => {
        console.warn('get agreement error', error);
        if (!open) return;
        if (error instanceof FileError && error.status === 404) setFragment('');
        else setFailed(true);
      },
    );
    return () => {
      open = false;
    };
  }, [type, failed]);
  return { fragment, failed, retry: () => setFailed(false) };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  text: { flex: 1 },
});
