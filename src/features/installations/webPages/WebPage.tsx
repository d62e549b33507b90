import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from '../../../platform/webView';
import { CircularProgressIndicator } from '../../../ui';

/** A web page that fills a screen's body. When it cannot be loaded, the web view shows its own error. */
export const WebPage = ({ address, incognito }: { address: string; incognito?: boolean }) => {
  const [isLoading, setIsLoading] = useState(true);

  return (
    <View style={styles.page}>
      <WebView address={address} incognito={incognito} onLoadEnd={() => setIsLoading(false)} />
      {isLoading && (
        <View style={styles.busy}>
          <CircularProgressIndicator hasBackGound />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  busy: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
