import { WebView as ReactNativeWebView } from 'react-native-webview';
import type { WebViewProps } from './WebView.types';

export function WebView({
  title,
  javaScriptEnabled = false,
  onNavigate,
  onMessage,
  onError,
  ...props
}: WebViewProps) {
  return (
    <ReactNativeWebView
      {...props}
      accessibilityLabel={title}
      javaScriptEnabled={javaScriptEnabled}
      onShouldStartLoadWithRequest={({ url }) => onNavigate?.(url) ?? true}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onError={({ nativeEvent }) => onError?.(nativeEvent.description)}
    />
  );
}
