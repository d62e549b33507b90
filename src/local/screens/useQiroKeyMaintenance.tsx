/*
 * Runs the maintenance actions of one access point. Reset and reboot take the same path: a
 * connection check, a confirmation drawer, the request and, if it succeeds, the disconnection and
 * the way back. The two differ only in the constants that describe them, while the password change
 * merely opens its own screen.
 */
import { isRejected } from '@reduxjs/toolkit';
import type { MainStackProps } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { useAppProvider } from '../../app/providers/AppProvider';
import { useThunkDispatch } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { i18n } from '../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet, useLoader } from '../../ui';
import { localAsync } from '../localLink';
import { useAccessPoint } from './useAccessPoint';

/**
 * `operation` is the name of a thunk in `localAsync`. `texts` is a prefix that needs `.TITLE`,
 * `.DESCRIPTION`, `.TOAST_SUCCESS` and `.TOAST_ERROR` in the translations. `as const` keeps the
 * literal types that the lookup of the thunk depends on.
 */
const RESET = {
  texts: 'QIRO_KEY_MAINTENANCE.DRAWER_RESET_SETTINGS',
  button: 'GLOBAL.RESTORE',
  operation: 'factoryReset',
} as const;
const REBOOT = { texts: 'QIRO_KEY_MAINTENANCE.DRAWER_REBOOT', button: 'GLOBAL.REBOOT', operation: 'reboot' } as const;

type Restart = typeof RESET | typeof REBOOT;

export const useQiroKeyMaintenance = ({ route, navigation }: MainStackProps<MainStackScreen.QIRO_KEY_MAINTENANCE>) => {
  // Everything but the SSID becomes the data of the request, so a parameter added to this route
  // would be sent along too.
  const { ssid, ...gwData } = route.params;
  const dispatch = useThunkDispatch();
  const { disconnect } = useAppProvider();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const { whenConnected } = useAccessPoint(ssid);

  const restart = async ({ texts, operation }: Restart) => {
    setLoader(true);
    if (isRejected(await dispatch(localAsync[operation](gwData)))) {
      // The drawer stays open after a failure, so the user can press the button again.
      toasts.open({ type: 'error', title: 'GLOBAL.STATUS_ERROR', subtitle: `${texts}.TOAST_ERROR` });
    } else {
      await disconnect();
      close();
      toasts.open({ type: 'success', title: `${texts}.TOAST_SUCCESS` });
      navigation.goBack();
    }
    setLoader(false);
  };

  // The connection is checked when the drawer is requested and again at its button, because the
  // phone may change networks while the drawer is open.
  const confirm = (kind: Restart) =>
    open({
      id: BOTTOM_SHEET_ID.GENERIC_CONFIRM,
      content: (
        <GenericDrawer
          title={i18n.t(`${kind.texts}.TITLE`)}
          description={i18n.t(`${kind.texts}.DESCRIPTION`)}
          buttonText={i18n.t(kind.button)}
          onButtonPress={whenConnected(() => restart(kind))}
          linkText={i18n.t('GLOBAL.CANCEL')}
          onLinkPress={close}
        />
      ),
    });

  return {
    changePassword: whenConnected(() =>
      navigation.navigate(MainStackScreen.QIRO_KEY_MAINTENANCE_CHANGE_PASSWORD, { ssid }),
    ),
    confirmReset: whenConnected(() => confirm(RESET)),
    confirmReboot: whenConnected(() => confirm(REBOOT)),
  };
};
