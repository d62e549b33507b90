/*
 * Drives the choice of a kind: it clears the previous selection, applies the password gate and,
 * during a setup, fetches the board's transmitter information. `choose` writes the type and the
 * radio flag to the store before it opens the acquisition screen. A failed fetch is logged and
 * shown in a drawer that leads to the automation's details.
 */
import { useEffect } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useDrawerError } from '../../../app/toasts/useDrawerError';
import type { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { installationsActions } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { error } from '../../../platform/logger';
import { usePasswordGate } from '../../automations/password/usePasswordGate';
import { typeOfKind } from '../transmitterKinds';
import { useTransmitterSelection } from '../useTransmitter';
import { useAddingFlow } from './useAddingFlow';

export const useChooseTransmitter = ({ navigation, route }: MainStackProps<MainStackScreen.CHOOSE_TRANSMITTER>) => {
  const { deviceId, isNewInstallation, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { clearSelection } = useTransmitterSelection();
  const { isSettingUp, backToAutomation, backToInstallation, leaveItem } = useAddingFlow(route.params);
  // A new automation without a quick setup has not asked for the board's password yet.
  const { isLocked, hasFailed } = usePasswordGate(deviceId, backToInstallation);

  // Both functions it returns for showing an error are dependencies of the effect below, so a new
  // identity for either one would fetch again.
  const { closeDrawer, setError, showDrawerWithCallbacks } = useDrawerError({
    buttonOne: {
      name: t('GENERIC_ERROR_DRAWER.AUTOMATION'),
      // The drawer closes first. `replace` then takes this screen off the stack, so going back
      // from the details does not return to it.
      callback: async () => {
        await closeDrawer();
        navigation.replace(MainStackScreen.AUTOMATION_DETAILS, { deviceId, impersonificationUser });
      },
    },
  });

  useEffect(() => {
    clearSelection();
    // When the screen is opened from the list of board users, the list has already fetched the transmitter information.
    if (!isSettingUp) return;
    // Turns false on unmount or when the effect runs again, so a late failure is still logged but
    // opens no drawer over another screen.
    let isOpen = true;
    // `unwrap` makes a failed thunk reject; without it the promise would resolve and `catch` would
    // not see the failure.
    dispatch(installationsAsync.fetchTransmitterInfo(deviceId))
      .unwrap()
      .catch((failure) => {
        error({ file: 'choose-transmitter', functionName: 'fetchTransmitterInfo' }, failure);
        if (!isOpen) return;
        setError(failure);
        showDrawerWithCallbacks();
      });
    return () => {
      isOpen = false;
    };
  }, [deviceId, isSettingUp, clearSelection, dispatch, setError, showDrawerWithCallbacks]);

  // During a setup there is no earlier screen to return to, so the stack is rebuilt down to the
  // automation.
  const cancel = () => {
    if (!isSettingUp) navigation.goBack();
    else if (deviceId) backToAutomation();
  };

  return {
    isLocked,
    hasFailed,
    goBack: isSettingUp ? undefined : navigation.goBack,
    leaveItem: leaveItem(cancel),
    choose: (transmitterType: TransmitterTypeEnum) => {
      // The earlier selection is cleared before the new type is stored, since the user may come
      // back and pick another kind.
      clearSelection();
      dispatch(installationsActions.setAccessoryByKey({ key: 'type', value: typeOfKind(transmitterType) }));
      dispatch(installationsActions.setRadioType(true));
      // The next screen needs a device, so without one the choice is stored but the screen stays.
      if (!deviceId) return;
      navigation.navigate(MainStackScreen.TRANSMITTER_ACQUISITION, {
        transmitterType,
        isNewInstallation,
        deviceId,
        impersonificationUser,
      });
    },
  };
};
