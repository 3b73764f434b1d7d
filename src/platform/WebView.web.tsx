import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from './WebView.types';

/** A frame shut off from the app. A browser lets nobody look at, or refuse, where its page goes. */
export function WebView({
  source,
  javaScriptEnabled = false,
  playsFilm = false,
  onMessage,
  onLoadEnd,
  title,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    function receive({ source: sender, data }: MessageEvent) {
      if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
    }
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage]);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title={title}
        sandbox={sandboxOf(source, javaScriptEnabled)}
        allow={playsFilm ? 'autoplay; fullscreen; encrypted-media' : undefined}
        {...('uri' in source ? { src: source.uri } : { srcDoc: documentOf(source, javaScriptEnabled) })}
        onLoad={onLoadEnd}
        style={{ border: 0, width: '100%', height: '100%', flex: 1 }}
      />
    </View>
  );
}

function sandboxOf(source: WebViewProps['source'], javaScriptEnabled: boolean) {
  if (!javaScriptEnabled) return '';
  // With scripts and its own origin, a page of the app's origin could take its frame off.
  const { origin, href } = window.location;
  const isForeign =
    'uri' in source && !(URL.canParse(source.uri, href) && new URL(source.uri, href).origin === origin);
  return isForeign ? 'allow-scripts allow-forms allow-popups allow-same-origin' : 'allow-scripts';
}

const BRIDGE =
  '<script>window.ReactNativeWebView={postMessage:(text)=>parent.postMessage(text,"*")}</script>';

/** Pages post their messages to `ReactNativeWebView`, as they do on a phone. */
function documentOf({ html, baseUrl }: { html: string; baseUrl?: string }, javaScriptEnabled: boolean) {
  const base = document.createElement('base');
  if (baseUrl) base.href = baseUrl;
  // The frame may open no window, so its links do nothing.
  base.target = '_blank';
  return `<!doctype html>${base.outerHTML}${javaScriptEnabled ? BRIDGE : ''}${html}`;
}
