/*
 * Lays out the page of one installation: header, customer card, running task, support request,
 * errors, device tree and add button. The site id from the route goes to the hooks and to the
 * sections, most of which look up their own data. `useInstallationDetails` supplies the
 * installation and the handlers for presses, and `useInstallationUpdates` says whether the page is
 * live. What the user may do is worked out here from the role and the owner, and decides on the
 * menu, the add button and the question about the time zone.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { ACTIONS_PERMISSIONS, type Action } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { RefreshControl } from '../../../platform/refreshControl';
import { ButtonIcon, FLOAT_ADD_BUTTON_VIEW_STYLE, PADDING, ScreenContainer } from '../../../ui';
import { InstallationHeader } from '../InstallationHeader';
import { UserCardBannerAction } from '../relations';
import { ErrorsCard } from './ErrorsCard';
import { GatewayTree } from './GatewayTree';
import { RunningTaskCard } from './RunningTaskCard';
import { SupportRequestBanner } from './SupportRequestBanner';
import { UserCard } from './UserCard';
import { useCheckInstallationTask } from './useCheckInstallationTask';
import { useInstallationDetails } from './useInstallationDetails';
import { useInstallationUpdates } from './useInstallationUpdates';

export const InstallationDetails = ({ route, navigation }: MainStackProps<MainStackScreen.INSTALLATION_DETAILS>) => {
  const { siteId, impersonificationUser } = route.params;
  // Both hooks that take this get a new object on each render, so effects in them should depend on
  // its fields and not on the object itself.
  const params = { siteId, impersonificationUser, navigation };
  const { canMyRole } = useRoleProvider();
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const isRefreshing = useAppSelector(installationsSelectors.getInstallationsLoader);
  // Tasks without a device are dropped: device ids 13, undefined and 12 give [13, 12]. The
  // selector builds a new array on each run, so without `shallowEqual` every store update would
  // render the page and hand the memoised tree a changed prop.
  const deviceIdsWithTaskRunning = useAppSelector(
    (state) => installationsSelectors.getRunningTaskBySiteId(state, siteId).flatMap(({ deviceId }) => deviceId ?? []),
    shallowEqual,
  );
  // Everything not named here, such as `onCardPress` and `onRefresh`, is gathered in `actions`.
  const { installation, userInfo, details, openNeedToSetTimezoneDrawer, ...actions } = useInstallationDetails(params);
  const { isLive } = useInstallationUpdates(siteId, impersonificationUser?.id);
  useCheckInstallationTask(params);

  // Permissions depend on who owns the installation, so nothing is allowed until it has been
  // loaded.
  const may = (action: Action) => !!installation && canMyRole(action, installation.userId);

  // Only users who may edit the installation are asked for its time zone.
  const needsTimezone =
    isLive && !installation?.timezone && may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_EDIT_INSTALLATION_INFO);
  // The effect event calls the latest version of the function without making it a dependency. As a
  // dependency, a function recreated on each render would open the drawer over and over.
  const askForTimezone = useEffectEvent(openNeedToSetTimezoneDrawer);
  // Runs on mounting and when the flag changes, so the drawer opens once each time the flag turns
  // true and not on later renders.
  useEffect(() => {
    if (needsTimezone) askForTimezone();
  }, [needsTimezone]);

  const canOpenMenu = may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_OPEN_DRAWER);
  // A local installation can be extended without the cloud, so being offline blocks the button for
  // cloud installations alone.
  const canAdd =
    may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_ADD_DEVICE_INSTALLATION) && (installation?.isLocal || !isOffline);

  // The customer card waits for both the installation and its details, whereas the tree and the
  // task and support sections render straight away from the site id. A local installation has
  // neither pull-to-refresh nor the errors card. While the installation is still unknown it is
  // treated as a cloud one, so both are present.
  return (
    <ScreenContainer
      darkTheme
      needKeyboardAvoiding={false}
      header={
        <InstallationHeader
          installation={installation}
          isLocal={installation?.isLocal}
          description={installation?.description || undefined}
          onPressBack={navigation.goBack}
          hasDots={canOpenMenu ? actions.onOpenDrawer : undefined}
        />
      }
      refreshControl={
        installation?.isLocal ? undefined : <RefreshControl refreshing={isRefreshing} onRefresh={actions.onRefresh} />
      }
      stickyFooter={
        canAdd && (
          <ButtonIcon
            iconName="add"
            onPress={actions.onAddButtonPress}
            style={[styles.add, FLOAT_ADD_BUTTON_VIEW_STYLE]}
          />
        )
      }
    >
      <View style={styles.page}>
        {installation && details && (
          <UserCard
            title={details.title}
            subtitle={details.subtitle}
            showUserCardBanner={details.showUserCardBanner}
            disabled={details.actionUserCardBanner === UserCardBannerAction.NO_ACTION}
            onPressCard={actions.onUserCardAction}
            selectedInstallation={installation}
            userInfo={userInfo}
          />
        )}
        <RunningTaskCard siteId={siteId} impersonificationUser={impersonificationUser} />
        <SupportRequestBanner siteId={siteId} impersonificationUser={impersonificationUser} />
        {!installation?.isLocal && <ErrorsCard siteId={siteId} impersonificationUser={impersonificationUser} />}
        <GatewayTree
          deviceId={siteId}
          onCardPress={actions.onCardPress}
          deviceIdsWithTaskRunning={deviceIdsWithTaskRunning}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  add: { width: 52, height: 52 },
  page: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
});
