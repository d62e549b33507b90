import { Linking } from 'react-native';
import { WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps } from 'react-native-webview';
import type { WebViewProps } from './webView.types';

const ANY_ORIGIN = ['*'];
const PAGE_ADDRESS = /^(https?|about|data|blob|javascript):/i;

// The web view can't open other links, such as a telephone number, so the phone opens them.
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
  // The viewers of documents and videos don't work without cookies and storage.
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
