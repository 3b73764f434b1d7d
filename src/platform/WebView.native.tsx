import { WebView as ReactNativeWebView } from 'react-native-webview';
import type { WebViewProps } from './WebView.types';
import { opensInside } from './webOrigins';

export function WebView({
  title,
  source,
  originWhitelist,
  javaScriptEnabled = false,
  onMessage,
  onError,
  ...props
}: WebViewProps) {
  return (
    <ReactNativeWebView
      {...props}
      source={source}
      accessibilityLabel={title}
      javaScriptEnabled={javaScriptEnabled}
      // Its own list takes beginnings for whole origins, and hands what isn't on it to other apps.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => opensInside(url, { source, originWhitelist })}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onError={({ nativeEvent }) => onError?.(nativeEvent.description)}
    />
  );
}
