import { WebView } from 'react-native-webview';
import type { HtmlViewProps } from './htmlView.types';

const ANY_ORIGIN = ['*'];
const OWN_PAGE = 'about:blank';

export const HtmlView = ({ html, onLinkPress, style }: HtmlViewProps) => (
  <WebView
    source={{ html }}
    originWhitelist={ANY_ORIGIN}
    javaScriptEnabled={false}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
      if (url.startsWith(OWN_PAGE)) return true;
      if (isTopFrame) onLinkPress(url);
      return false;
    }}
    onOpenWindow={({ nativeEvent }) => onLinkPress(nativeEvent.targetUrl)}
    bounces={false}
    overScrollMode="never"
    showsVerticalScrollIndicator={false}
    style={style}
  />
);
