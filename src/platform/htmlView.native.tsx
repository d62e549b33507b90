import { WebView } from 'react-native-webview';
import type { HtmlViewProps } from './htmlView.types';

const ANY_ORIGIN = ['*'];
const OWN_PAGE = 'about:blank';

// A page that refreshes to another address would open this address without a press.
const withoutRefresh = (html: string) => html.replace(/http-equiv/gi, 'data-unused');

export const HtmlView = ({ html, onLinkPress, style }: HtmlViewProps) => (
  <WebView
    source={{ html: withoutRefresh(html) }}
    originWhitelist={ANY_ORIGIN}
    javaScriptEnabled={false}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
      if (url.startsWith(OWN_PAGE)) return true;
      // On Android `isTopFrame` is undefined, and this is only called for the page itself.
      if (isTopFrame !== false) onLinkPress(url);
      return false;
    }}
    onOpenWindow={({ nativeEvent }) => onLinkPress(nativeEvent.targetUrl)}
    bounces={false}
    overScrollMode="never"
    showsVerticalScrollIndicator={false}
    style={style}
  />
);
