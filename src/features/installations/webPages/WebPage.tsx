import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { WebView } from '../../../platform/webView';
import { CircularProgressIndicator, EmptySearch } from '../../../ui';

/**
 * A web page that fills a screen's body. Without internet a loaded page stays, and any other page is loaded again once
 * there is internet. When a page cannot be loaded for another reason, the web view shows its own error.
 */
export const WebPage = ({ address, incognito }: { address: string; incognito?: boolean }) => {
  const { t } = useTranslation();
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const [progress, setProgress] = useState<'loading' | 'loaded' | 'failed'>('loading');

  if (isOffline && progress !== 'loaded') {
    if (progress === 'failed') setProgress('loading');
    return <EmptySearch text={t('INFO_CONNECTION.OFFLINE_DESCRIPTION')} />;
  }

  return (
    <View style={styles.page}>
      <WebView
        address={address}
        incognito={incognito}
        onError={() => setProgress('failed')}
        onLoadEnd={() => setProgress((now) => (now === 'loading' ? 'loaded' : now))}
      />
      {progress === 'loading' && (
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
