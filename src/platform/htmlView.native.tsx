import { WebView } from 'react-native-webview';
import type { HtmlViewProps } from './htmlView.types';

const ANY_ORIGIN = ['*'];
const OWN_PAGE = 'about:blank';

// A page that refreshes itself to another address would open it without a press.
const withoutRefresh = (html: string) => html.replace(/http-equiv/gi, 'data-unused');

export const HtmlView = ({ html, onLinkPress, style }: HtmlViewProps) => (
  <WebView
    source={{ html: withoutRefresh(html) }}
    originWhitelist={ANY_ORIGIN}
    javaScriptEnabled={false}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
      if (url.startsWith(OWN_PAGE)) return true;
      // Android does not tell, and asks only about the page itself.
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
