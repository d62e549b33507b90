import { StyleSheet, View } from 'react-native';
import type { WebViewProps } from './webView.types';

// A frame tells neither when it starts to load nor another site's title, and shows its failures itself.
export const WebView = ({ address, incognito = false, onLoadEnd, style }: WebViewProps) => (
  <View style={[styles.view, style]}>
    <iframe
      title="web"
      src={address}
      allow="autoplay; fullscreen"
      {...(incognito && { credentialless: '' })}
      onLoad={() => onLoadEnd?.('')}
      style={{ flex: 1, border: 0 }}
    />
  </View>
);

const styles = StyleSheet.create({ view: { flex: 1 } });
