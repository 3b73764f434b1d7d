import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appIdentity } from '@/base/appIdentity';
import { type PageProps, readParams } from '@/base/routeParams';
import { APP_VERSION } from '@/base/settings';
import { system } from '@/platform/system';
import { WebView } from '@/platform/WebView';
import { IconTap } from './IconTap';
import { PlainPage } from './page';
import { StyleSheet, s } from './theme';
import { resolveWebviewUrl, WEBVIEW_ORIGIN_WHITELIST } from './trustedAddresses';

/** A page of the maker's web site, or of another trusted one, inside the app. */
export function WebViewPage({ route }: PageProps) {
  const { title = appIdentity.displayName, url } = readParams(route.params, { title: 'text', url: 'text' });
  const address = resolveWebviewUrl(url);
  const { bottom } = useSafeAreaInsets();
  return (
    <PlainPage
      title={title}
      right={
        <IconTap
          role="link"
          label="在浏览器中打开"
          icon="link"
          color="#1e1e1e"
          onPress={() => {
            system.openAddress(address).catch(() => {});
          }}
        />
      }
    >
      <WebView
        title={title}
        source={{ uri: address }}
        javaScriptEnabled
        originWhitelist={WEBVIEW_ORIGIN_WHITELIST}
        applicationNameForUserAgent={`${appIdentity.name}/${APP_VERSION}`}
        style={[styles.web, { marginBottom: Math.max(s(20), bottom) }]}
      />
    </PlainPage>
  );
}

const styles = StyleSheet.create({ web: { flex: 1 } });
