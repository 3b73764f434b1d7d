import { View } from 'react-native';
import type { WebViewProps } from '../WebView.types';

/** An empty frame under the page's title; a test reads and calls its properties. */
export function WebView(props: WebViewProps) {
  return <View {...props} accessible accessibilityLabel={props.title} testID="web-view" />;
}
