/*
 * Asks for an access point's password and passes it on to the screen that joins the access point.
 * The page is reached either during onboarding or from a gateway's information screen, and the
 * difference matters only when leaving: during onboarding, cancelling has to undo the work done so
 * far, and for a new installation that includes giving up the installation itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  CircleIcon,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  InputTypes,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { useLeaveNewInstallation } from '../../installations/useGiveUpInstallation';
import { useUndoOnboarding } from './useUndoOnboarding';

/** Asks for the password of an access point that has refused the expected one. */
export const GatewayInsertWifiPassword = ({
  navigation,
  route: { params },
}: MainStackProps<MainStackScreen.GATEWAY_INSERT_WIFI_PASSWORD>) => {
  const { t } = useTranslation();
  const undoOnboarding = useUndoOnboarding(params.gatewayInfo);
  const leaveNewInstallation = useLeaveNewInstallation(params);
  // Held only in this component until the button adds it to the route parameters.
  const [newPassword, setNewPassword] = useState('');

  // From the information screen nothing was created, so going back is enough. Otherwise the undo
  // is awaited before any navigation, so the page is still there while it runs.
  const cancel = async () => {
    if (params.isFromGatewayInformation) return navigation.goBack();
    await undoOnboarding(true);
    // Without a siteId there is no installation to give up, and the page just goes back.
    const { siteId } = params.gatewayInfo;
    // The scanner below belongs to the deleted installation, so it is closed too. The form below it creates a new one.
    if (params.isNewInstallation && siteId) await leaveNewInstallation(siteId, () => navigation.pop(2));
    else navigation.goBack();
  };
  // Sends the other ways back through cancel, so that they undo the onboarding too. Coming from
  // the information screen no handler is needed.
  useWayBack(params.isFromGatewayInformation ? undefined : cancel);

  // The button replaces this page instead of pushing a new one, so going back from the next screen
  // does not return to the password form. The other parameters travel along unchanged, and an
  // empty password cannot be submitted.
  return (
    <ScreenContainer
      header={<SimpleHeader hasBottomBorder rightItems={{ text: t('GLOBAL.CANCEL'), onRightButtonPress: cancel }} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <ButtonText
          rightIcon="add-link"
          disabled={!newPassword}
          onPress={() => navigation.replace(MainStackScreen.GATEWAY_RESET_INFO, { ...params, newPassword })}
        >
          {t('GLOBAL.CONNECT')}
        </ButtonText>
      }
    >
      <View style={styles.body}>
        <CircleIcon
          name="connessa"
          size="statusBig"
          color="black"
          backgroundColor={COLORS.BG_LIGHT_GREY}
          style={styles.icon}
        />
        <Text type="TEXT_H4" role="heading" customStyle={styles.text}>
          {t('INSERT_WIFI_PASSWORD.DESCRIPTION', { ssd: params.wifi.ssid })}
        </Text>
        <Inputs
          id="password"
          type={InputTypes.PASSWORD}
          placeholder={t('LOGIN.PLACEHOLDER_PASSWORD')}
          autoCapitalize="none"
          value={newPassword}
          setValue={setNewPassword}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', gap: 24, padding: PADDING.DEFAULT },
  icon: { alignSelf: 'center', width: 70, height: 70 },
  text: { textAlign: 'center' },
});
