/*
 * Draws the maintenance menu of one access point and leaves the work to `useQiroKeyMaintenance`.
 * That hook checks the connection at each press and opens a confirmation drawer before a reset or
 * a reboot, so the links here can call it directly.
 */
import { useSupportTab } from '../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../app/navigation/routeParams';
import type { MainStackScreen } from '../../app/navigation/routes';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { useTranslation } from '../../i18n/i18n';
import { RowSeparator, ScreenContainer, SimpleHeader } from '../../ui';
import { NeedAssistance } from '../connectionType/NeedAssistance';
import { Section, SectionLink } from './Section';
import { useQiroKeyMaintenance } from './useQiroKeyMaintenance';

/** Restarts or resets a KEY or a Wi-Fi gateway over its own access point. */
export const QiroKeyMaintenance = (props: MainStackProps<MainStackScreen.QIRO_KEY_MAINTENANCE>) => {
  const { t } = useTranslation();
  // `modelId` decides whether the password link is there. The KEY's information screen passes
  // `GatewayModelID.UNKNOWN`, which shows it; with any other model the menu has just the reset and
  // the reboot.
  const { ssid, modelId } = props.route.params;
  const { changePassword, confirmReset, confirmReboot } = useQiroKeyMaintenance(props);
  const openSupportTab = useSupportTab();

  return (
    <ScreenContainer
      header={<SimpleHeader title={ssid} onBackPress={props.navigation.goBack} />}
      stickyFooter={<NeedAssistance onPress={openSupportTab} />}
    >
      <Section title={t('CONFIGURATION_DEVICE.KEY_REGISTRY.INFORMATION_TITLE')}>
        {modelId === GatewayModelID.UNKNOWN && (
          <>
            <SectionLink text={t('QIRO_KEY_MAINTENANCE.EDIT_PASSWORD')} onPress={changePassword} />
            <RowSeparator />
          </>
        )}
        <SectionLink text={t('QIRO_KEY_MAINTENANCE.RESET_SETTINGS')} onPress={confirmReset} />
        <RowSeparator />
        <SectionLink text={t('QIRO_KEY_MAINTENANCE.REBOOT')} onPress={confirmReboot} />
      </Section>
    </ScreenContainer>
  );
};
