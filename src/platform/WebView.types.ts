import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  /** A web address, or a page of its own given as HTML text. */
  source: { uri: string } | { html: string; baseUrl?: string };
  /** Scripts are off unless the page needs them. */
  javaScriptEnabled?: boolean;
  /** Other sites that may open inside, such as "https://*.maker.com". A link to any further one does nothing. */
  originWhitelist?: string[];
  /** Put behind the system's own user agent. */
  applicationNameForUserAgent?: string;
  /** The page is there for its film, which may start by itself and fill the screen. */
  playsFilm?: boolean;
  /** Without it the page has no way to speak to the app. */
  onMessage?(data: string): void;
  onLoadStart?(): void;
  onLoadEnd?(): void;
  onError?(message: string): void;
  /** Names the page to a screen reader. */
  title: string;
  style?: StyleProp<ViewStyle>;
}
