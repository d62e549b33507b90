/*
 * Shows the state of one automation: a status card, the lights of its terminals and a list of
 * details. Hooks supply the data, and this component joins them by working out `isOnline`, which
 * drives the icon's colour, the badge, the connection text and the fetching of details. The status
 * card doubles as a button when the initialisation can be repeated. The details arrive through the
 * store, so `useInformationUpdates` returns nothing and the rows follow by themselves.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { isDeviceOnline } from '../../../domain/devices/deviceStatus';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { IconWithSideIcon, ItemCard, ItemCardList, PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { staticBoardClassIcon } from '../../installations/deviceIcons';
import { useAutomationInfo } from '../details/useAutomationInfo';
import { screenStyles } from '../screenStyles';
import { TerminalLights } from '../status/TerminalLights';
import { useAutomationStatus } from '../status/useAutomationStatus';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';
import { badgeOf, connectionTextOf } from './statusView';
import { useInformationItems } from './useInformationItems';
import { useInformationUpdates } from './useInformationUpdates';
import { useRepeatInit } from './useRepeatInit';

export const AutomationInformation = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.AUTOMATION_INFORMATION>) => {
  // `userId` is the owner of the installation, not necessarily the user of the app. The rows need
  // it to decide whether the name may be edited.
  const { deviceId, userId } = route.params;
  const { t } = useTranslation();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const { getDeviceInformation } = useInstallation(deviceId);
  // `live` keeps the rest of the status: whether a local automation is out of reach, and the
  // inputs and outputs for the lights.
  const { automation, installation, automationState: status, ...live } = useAutomationStatus(deviceId);
  const { boardClass, iconName } = useAutomationInfo(deviceId).automationAdditionalInfo;
  // Also handed to `useRepeatInit`, so the drawer shows the same picture as the card.
  const icon = staticBoardClassIcon(automation?.modelId, boardClass, iconName);
  // While the phone is not on the KEY's Wi-Fi, a local automation's last known status is out of date.
  const isOnline = isDeviceOnline(status) && !live.isAutomationOffline;
  const items = useInformationItems(deviceId, userId);
  // Undefined while there is nothing to repeat. The card then has neither a press handler nor an
  // arrow, so the two cannot disagree.
  const offerInit = useRepeatInit(deviceId, icon);
  // Has to come after `isOnline`, because the details are fetched only while the automation is
  // online.
  useInformationUpdates(deviceId, isOnline);

  // The state is compared with undefined because it is a number, and a plain truth test would drop
  // a state of 0. The result may be a falsy value other than a text, hence the `!!` where it is
  // rendered: React Native fails on a bare 0 or empty string outside a `Text`.
  const configuration =
    automation?.modelId &&
    status?.configured !== undefined &&
    getDeviceInformation(automation.modelId, status.configured);

  // Read-only mode replaces the connection text alone. The icon's colour and the badge still tell
  // whether the automation is online.
  return (
    <ScreenContainer
      needKeyboardAvoiding={false}
      header={<SimpleHeader title={t('AUTOMATION_DETAILS.SUBDESCRIPTION')} onBackPress={navigation.goBack} />}
    >
      <View style={screenStyles.page}>
        <Text type="TEXT_B2" role="heading">
          {t('AUTOMATION_DETAILS.HEADER_TITLE')}
        </Text>
        <ItemCard onPress={offerInit} rightIcon={offerInit && 'forward'} iconColor="black">
          <View style={styles.status}>
            <IconWithSideIcon
              centerIcon={{ name: icon, size: 'statusBig', color: isOnline ? 'black' : 'light-gray' }}
              bottomRightIcon={badgeOf(isOnline, status?.configured)}
            />
            <View style={styles.texts}>
              <Text type="TEXT_B4">
                {t(
                  isReadOnlyModeAutomation
                    ? 'AUTOMATION_DETAILS.STATUS.READ_ONLY_MODE'
                    : connectionTextOf(isOnline, installation?.isLocal),
                )}
              </Text>
              {!!configuration && <Text type="TEXT_L11">{configuration}</Text>}
            </View>
          </View>
        </ItemCard>
        <TerminalLights inputsStatus={live.inputsStatus} outputsStatus={live.outputsStatus} />
        <Text type="TEXT_B2" role="heading">
          {t('GATEWAY_INFO.INFORMATION_PLACEHOLDER')}
        </Text>
        <ItemCardList listItems={items} />
      </View>
    </ScreenContainer>
  );
};

/**
 * `flex: 1` keeps the texts within the card, so a long configuration text wraps beside the icon.
 */
const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  texts: { flex: 1 },
});
