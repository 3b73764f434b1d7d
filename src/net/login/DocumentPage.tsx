import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getText } from '@/base/files';
import { WebView } from '@/platform/WebView';
import { Header } from '@/ui/page';
import { StyleSheet, s } from '@/ui/theme';
import { documentPage, documentTitle, readDocumentType } from './documents';

export function DocumentPage({ route }: { route: { params?: { docType?: unknown } } }) {
  const type = readDocumentType(route.params?.docType);
  const title = documentTitle(type);
  const { bottom } = useSafeAreaInsets();
  const fragment = useDocument(type);
  return (
    <View style={styles.page}>
      <Header title={title} />
      {/* A web view that gets its text later may go on showing the empty page. */}
      {!!fragment && (
        <WebView
          key={type}
          title={title}
          source={{ html: documentPage(fragment, Math.max(s(20), bottom)) }}
          style={styles.text}
        />
      )}
    </View>
  );
}

function useDocument(type: string): string {
  const [loaded, setLoaded] = useState({ type: '', text: '' });
  useEffect(() => {
    if (!type) return;
    let open = true;
    getText(`assets/agreement/${type}.txt`).then(
      (text) => open && setLoaded({ type, text }),
      (error: unknown) => console.warn('get agreement error', error),
    );
    return () => {
      open = false;
    };
  }, [type]);
  return loaded.type === type ? loaded.text : '';
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  text: { flex: 1 },
});
