/*
 * Shows the log held in the store as plain text, together with whether it is marked as full, and
 * offers a footer button that copies the text to the clipboard. The screen only reads from the
 * store and asks no gateway for anything, so the log must have been stored before there is
 * something to show. Without a log it still renders, with "false" and no text, and the button does
 * nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { localSelectors } from '../../../local/localLink';
import { copyToClipboard } from '../../../platform/clipboard';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';

/** The system log that was last read from a gateway on its access point. */
export const GatewayEventLog = ({ navigation }: MainStackProps<MainStackScreen.GATEWAY_EVENT_LOG>) => {
  const { t } = useTranslation();
  // The fallback to an empty object lets the destructuring work while no log is held; both values
  // are then undefined.
  const { full, syslog } = useAppSelector(localSelectors.getLocalGetCurrentLog) ?? {};

  return (
    <ScreenContainer
      header={<SimpleHeader title={t('GATEWAY_INFO.EVENT_LOG')} onBackPress={navigation.goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <ButtonText rightIcon="share" onPress={() => syslog && copyToClipboard(syslog)}>
          {t('GLOBAL.SHARE')}
        </ButtonText>
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_B2" role="heading">
          Full
        </Text>
        <Text>{String(!!full)}</Text>
        <Text type="TEXT_B2" role="heading" customStyle={styles.apart}>
          SYSLOG
        </Text>
        <Text>{syslog}</Text>
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { gap: MARGIN.SMALL, padding: PADDING.DEFAULT },
  apart: { marginTop: 22 },
});
