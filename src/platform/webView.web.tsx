import { StyleSheet, View } from 'react-native';
import type { WebViewProps } from './webView.types';

// An iframe reports neither the start of a load nor the title of another site, and shows failures itself.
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
