import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { info, warning, withoutQuery } from '../../platform/logger';
import { IS_ANDROID } from '../../platform/phone';
import { WebView } from '../../platform/webView';
import { CircularProgressIndicator } from '../progress/CircularProgressIndicator';
import { ScreenContainer } from './ScreenContainer';
import { SimpleHeader } from './SimpleHeader';

const MAX_RELOADS = 5;

const entry = (message: string) => ({ file: 'Webview', functionName: '', message });

export type WebPageParams = {
  title: string;
  /** May carry the user's token: it must not be logged or stored. */
  link: string;
  incognito?: boolean;
  isPdf?: boolean;
  isVideo?: boolean;
};

interface WebViewScreenProps {
  navigation: { goBack: () => void };
  route: { params: WebPageParams };
}

/** A web page, a document or a video inside the app. */
export const WebViewScreen = ({ navigation, route }: WebViewScreenProps) => {
  const { title, link, incognito, isPdf, isVideo } = route.params;
  const [isBusy, setIsBusy] = useState(!isVideo);
  const [reloads, setReloads] = useState(0);
  const address = withoutQuery(link);

  const onLoadEnd = (pageTitle = '') => {
    info(entry(`End loading: ${address}`));
    // Android's web view sometimes finishes loading with an empty page. Only a new web view loads the page then.
    if (IS_ANDROID && !pageTitle.trim() && reloads < MAX_RELOADS) setReloads(reloads + 1);
    else setIsBusy(false);
  };

  const onError = (failure: object) => {
    const details = JSON.stringify(failure, (_name, value) =>
      typeof value === 'string' ? withoutQuery(value) : value,
    );
    warning(entry(`Error loading: ${address}: ${details}`));
  };

  return (
    <ScreenContainer disableScroll header={<SimpleHeader title={title} onBackPress={() => navigation.goBack()} />}>
      <View style={styles.page}>
        {isBusy && (
          <View style={styles.busy}>
            <CircularProgressIndicator hasBackGound />
          </View>
        )}
        <WebView
          key={reloads}
          address={link}
          content={isPdf ? 'pdf' : isVideo ? 'video' : 'page'}
          incognito={incognito}
          onLoadStart={() => info(entry(`Start loading: ${address}`))}
          onLoadEnd={onLoadEnd}
          onError={onError}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Takes the whole height, so that the web view is out of sight until the busy indicator disappears.
  busy: { height: '100%', alignItems: 'center', justifyContent: 'center' },
});
