/*
 * Gives the screens that add a board user their ways out, and the header action that triggers
 * them. Everything turns on `isSettingUp`: during a setup the stack is rebuilt and leaving is
 * confirmed in a bottom sheet, while otherwise the user leaves at once. These functions do not
 * touch the accessory data in the store, so callers reset it themselves.
 */
import { useNavigation } from '@react-navigation/native';
import { routesToAutomation, routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import type { MainStackNavigation, MainStackParams } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { useAppSelector } from '../../../app/storeHooks';
import { BLACK_QIRO_KEY_WIFI_NAME } from '../../../domain/accessPoints';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, type RightItem, useBottomSheet } from '../../../ui';

/** The exits from adding a board user. While a new automation is set up, its screens are not in the stack yet. */
export const useAddingFlow = ({
  deviceId,
  isNewInstallation,
  impersonificationUser,
}: MainStackParams[MainStackScreen.CHOOSE_TRANSMITTER]) => {
  const { t } = useTranslation();
  const navigation = useNavigation<MainStackNavigation>();
  const rebuildStack = useRebuiltStack();
  const { open, close } = useBottomSheet();
  const { currentWifi, disconnect } = useAppProvider();
  // Undefined if the store has no such device; the routes are then built without a site.
  const siteId = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId)?.siteId);
  const hasNewAutomation = useAppSelector((state) => !!installationsSelectors.getCreatedAutomation(state));

  // Either sign is enough: the flag in the route's params or a created automation in the store.
  const isSettingUp = !!isNewInstallation || hasNewAutomation;
  const automation = { deviceId, impersonificationUser };
  // Shared by the exits to the automation and to the list, so that the list lies on top of the
  // same screens.
  const routesDown = () => routesToAutomation({ siteId, ...automation });

  // `leave` runs only from the "Skip" button; "Cancel" just closes the sheet.
  const askToSkip = (leave: () => unknown) =>
    open({
      id: BOTTOM_SHEET_ID.SKIP_QUICK_CONFIGURATION,
      content: (
        <GenericDrawer
          title={t('CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.SKIP')}
          buttonText={t('GLOBAL.SKIP')}
          onButtonPress={() => {
            // Closed before leaving, so that the sheet does not stay open over the screens that
            // follow.
            close();
            leave();
          }}
          linkText={t('GLOBAL.CANCEL')}
          onLinkPress={close}
        />
      ),
    });

  return {
    isSettingUp,
    backToAutomation: () => rebuildStack(routesDown()),
    backToInstallation: () => rebuildStack(routesToInstallation({ siteId, impersonificationUser })),
    toTransmitterList: () => {
      // During a setup the list is put on top of the automation's routes, so going back from it
      // leads to the automation. Otherwise a plain navigation is enough and the stack is kept.
      const list = { name: MainStackScreen.TRANSMITTER_LIST, params: automation } as const;
      if (isSettingUp) rebuildStack([...routesDown(), list]);
      else navigation.navigate(list.name, list.params);
    },
    /** Disconnects from the QIRO KEY, but only if the name of its Wi-Fi has no number. */
    leaveUnnumberedKey: async () => {
      // The names must match exactly, so any other network stays connected. The wait lets callers
      // rebuild the stack after the disconnection.
      if (currentWifi === BLACK_QIRO_KEY_WIFI_NAME) await disconnect();
    },
    /** The header's action: "Skip", with a question, while an automation is set up, and otherwise "Cancel". */
    leaveItem: (leave: () => unknown): RightItem =>
      isSettingUp
        ? { text: t('GLOBAL.SKIP'), onRightButtonPress: () => askToSkip(leave) }
        : { text: t('GLOBAL.CANCEL'), onRightButtonPress: leave },
  };
};
