import { Linking } from 'react-native';
import { WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps } from 'react-native-webview';
import type { WebViewProps } from './webView.types';

const ANY_ORIGIN = ['*'];
const PAGE_ADDRESS = /^(https?|about|data|blob|javascript):/i;

// Everything else, such as a telephone number, the phone has to open: the web view can't.
const leadsToPage = ({ url }: { url: string }) => {
  const isPage = PAGE_ADDRESS.test(url);
  if (!isPage) Linking.openURL(url).catch(() => {});
  return isPage;
};

const SETTINGS: Record<NonNullable<WebViewProps['content']>, PhoneWebViewProps> = {
  page: { mediaPlaybackRequiresUserAction: false, allowsInlineMediaPlayback: true },
  pdf: { scalesPageToFit: true },
  video: { allowsFullscreenVideo: true },
};

export const WebView = ({
  address,
  content = 'page',
  incognito = false,
  onLoadStart,
  onLoadEnd,
  onError,
  style,
}: WebViewProps) => {
  // The viewers of documents and videos do not work without their own data.
  const keepsData = !incognito || content !== 'page';

  return (
    <PhoneWebView
      source={{ uri: address }}
      originWhitelist={ANY_ORIGIN}
      javaScriptEnabled
      incognito={incognito}
      cacheEnabled={keepsData}
      domStorageEnabled={keepsData}
      sharedCookiesEnabled={keepsData}
      thirdPartyCookiesEnabled={keepsData}
      {...SETTINGS[content]}
      // Otherwise links that ask for a new window do nothing on Android.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={leadsToPage}
      onLoadStart={onLoadStart}
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent.title)}
      onError={({ nativeEvent }) => onError?.(nativeEvent)}
      style={style}
    />
  );
};
