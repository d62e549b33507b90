/*
 * Lists the devices that take up one person's quota on a gateway, with the used and the total
 * number above and a bar below. The quota comes from useRemoteClients, which fetches it on opening
 * and again after a successful change, so this screen keeps no copy of its own. Until it arrives
 * no rows are drawn and the bar stands at zero. The footer leads to the screen that changes the
 * quota.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { getUserInfo } from '../../../account/auth.selectors';
import { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  MARGIN,
  PADDING,
  RowSeparator,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { DeviceSharedCard } from './DeviceSharedCard';
import { LicensesProgressBar } from './LicensesProgressBar';
import type { ShareDeviceStackProps } from './routes';
import { useRemoteClients } from './useRemoteClients';

/** The remote devices with which one person uses a gateway. */
export const SharedDeviceListToFinalUser = ({
  navigation,
  route,
}: ShareDeviceStackProps<ShareDeviceScreen.SHARED_DEVICE_LIST_TO_FINAL_USER>) => {
  const { deviceId, user, impersonificationUser } = route.params;
  const { t } = useTranslation();
  // An impersonated user counts as the viewer before the signed-in one. People who look at their
  // own devices get no button to change the quota, because the footer compares this id with
  // `user.id`.
  const viewerId = useAppSelector((state) => (impersonificationUser ?? getUserInfo(state))?.id);
  const { quota, askToChangeLock, askToDelete } = useRemoteClients(deviceId, user.id);

  // Before the first fetch has succeeded there is no quota to hand over, so a press does nothing.
  // Afterwards the current quota travels in the params, and ManageLicenses works with that copy
  // rather than fetching again. Spreading `route.params` keeps the gateway, the person and the
  // impersonated user.
  const openQuota = () =>
    quota && navigation.navigate(ShareDeviceScreen.MANAGE_LICENSES, { ...route.params, licenses: quota });

  return (
    <ScreenContainer
      header={<SimpleHeader hasBottomBorder onBackPress={navigation.goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        user.id !== viewerId && (
          <ButtonText leftIcon="edit" onPress={openQuota}>
            {t('SHARED_DEVICE_LIST_TO_FINAL_USER.BUTTON')}
          </ButtonText>
        )
      }
    >
      <View style={styles.body}>
        <View style={styles.heading}>
          <Text type="TEXT_H4" role="heading">
            {t('SHARED_DEVICE_LIST_TO_FINAL_USER.TITLE')}
          </Text>
          <Text type="TEXT_L7">
            {quota?.claimedSlots.length} / {quota?.maxSlots}
          </Text>
        </View>
        {quota?.claimedSlots.map((slot, position) => (
          <Fragment key={slot.id}>
            {position > 0 && <RowSeparator />}
            <DeviceSharedCard
              device={{ name: slot.clientInfo, clientId: slot.clientId }}
              locked={slot.locked}
              onLockPress={() => askToChangeLock(slot)}
              onDeletePress={() => askToDelete(slot)}
            />
          </Fragment>
        ))}
        <LicensesProgressBar
          totalLicenses={quota?.maxSlots ?? 0}
          activeLicenses={quota?.claimedSlots.length ?? 0}
          style={styles.bar}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { gap: MARGIN.SMALL, padding: PADDING.DEFAULT },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: { marginTop: MARGIN.DEFAULT },
});
