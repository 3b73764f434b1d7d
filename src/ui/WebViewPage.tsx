import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appIdentity } from '@/base/appIdentity';
import { type PageProps, readParams } from '@/base/routeParams';
import { APP_VERSION } from '@/base/settings';
import { system } from '@/platform/system';
import { WebView } from '@/platform/WebView';
import { IconFont } from './IconFont';
import { Header } from './page';
import { ms, StyleSheet, s } from './theme';
import { resolveWebviewUrl, WEBVIEW_ORIGIN_WHITELIST } from './trustedAddresses';

/** A page of the maker's web site, or of another trusted one, inside the app. */
export function WebViewPage({ route }: PageProps) {
  const { title = appIdentity.displayName, url } = readParams(route.params, { title: 'text', url: 'text' });
  const address = resolveWebviewUrl(url);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <Header
        title={title}
        right={
          <Pressable
            role="link"
            aria-label="在浏览器中打开"
            hitSlop={8}
            onPress={() => {
              system.openAddress(address).catch(() => {});
            }}
          >
            <IconFont name="link" size={ms(20)} color="#1e1e1e" />
          </Pressable>
        }
      />
      <WebView
        title={title}
        source={{ uri: address }}
        javaScriptEnabled
        originWhitelist={WEBVIEW_ORIGIN_WHITELIST}
        applicationNameForUserAgent={`${appIdentity.name}/${APP_VERSION}`}
        style={[styles.web, { marginBottom: Math.max(s(20), bottom) }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' }, web: { flex: 1 } });
