/*
 * Holds the state and actions of the screen that switches a board's password protection on or off
 * and leads to editing it. The route parameters describe the protection as it was when the screen
 * opened, while the typed password and the switch are local state. Nothing is written until `save`
 * runs or the drawer confirms the old password. Both paths end in `writePassword`, which goes back
 * a screen only after a successful write.
 */
import { useState } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { settings } from '../../../platform/settings';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../../ui';
import { isInLocalInstallation } from '../status/automationStatus.selectors';
import { isValidPassword } from './boardPassword';
import { InsertPassword } from './InsertPassword';
import { useAutomationPassword } from './useAutomationPassword';
import { useWritePassword } from './useWritePassword';

export const useManagePassword = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.MANAGE_PASSWORD_AUTOMATION>) => {
  const { deviceId, impersonificationUser, initialActivePasswordState: wasOn, initialPasswordState } = route.params;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { genericErrorToast } = useHelperToast();
  const size = useAppSelector((state) => installationsSelectors.getAutomationPasswordSize(state, deviceId));
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, deviceId));
  const { tryPasswordForDevice } = useAutomationPassword(deviceId);
  const writePassword = useWritePassword(deviceId);

  // The cloud never sends the password: the masked field shows a filler instead.
  const filler = (settings.defaultBoardPassword ?? '').padStart(size, '0');
  // A password received from the board is shown as it is, a protected board without one gets the
  // filler, and an unprotected board starts empty.
  const [password, setPassword] = useState(initialPasswordState ?? (wasOn ? filler : ''));
  const [isOn, setOn] = useState(wasOn);
  // On site the board accepts a new password without the old one, so only the app can check the old one.
  const isUncheckable = isLocal && initialPasswordState === undefined;

  // Leaves `isOn` untouched, so the switch stays on when the drawer is closed without a confirmed
  // password.
  const askToTurnOff = () =>
    open({
      id: BOTTOM_SHEET_ID.INSERT_PASSOWRD,
      title: t('MANAGE_PASSWORD_AUTOMATION.DRAWER_TITLE'),
      content: (
        <InsertPassword
          deviceId={deviceId}
          isLocal={isLocal}
          localPasswordOnDevice={initialPasswordState}
          tryPasswordForDevice={tryPasswordForDevice}
          onStartPasswordConfirm={() => setLoader(true)}
          onPasswordKO={() => setLoader(false)}
          onPasswordOK={async (passwordOld) => {
            // A failed write is caught and shown inside `writePassword`, so the two lines below
            // run after a failure too.
            await writePassword({ passwordOld }, navigation.goBack);
            // `writePassword` can return before it touches the loader, when the installation is
            // missing. The loader switched on by `onStartPasswordConfirm` would then stay.
            setLoader(false);
            close();
          }}
        />
      ),
    });

  const edit = () => {
    if (isUncheckable) return genericErrorToast();
    const params = { deviceId, currentPassword: password, impersonificationUser };
    navigation.navigate(MainStackScreen.EDIT_PASSWORD_AUTOMATION, params);
  };

  return {
    size,
    password,
    setPassword,
    isOn,
    flipSwitch: wasOn ? askToTurnOff : () => setOn(!isOn),
    edit,
    canSave: !wasOn && isOn && initialPasswordState === undefined && isValidPassword(password, size),
    // Without `passwordOld` this write switches the protection on. `canSave` must hold first: with
    // a size of 4, "0123" passes, but "123" and "12a4" do not.
    save: () => writePassword({ passwordNew: password }, navigation.goBack),
  };
};
