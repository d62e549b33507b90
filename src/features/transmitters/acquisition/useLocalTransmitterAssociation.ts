/*
 * Has the board learn a transmitter and tells the screen whether it is listening. The first
 * attempt starts as soon as the transmitter information is no longer loading; later ones come from
 * "Retry" in the error drawer. The acquisition gets the drawer's functions to report a failure,
 * and every way out of the drawer but "Retry" goes through `leave` to the list of board users.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { useDrawerError } from '../../../app/toasts/useDrawerError';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { useSelectedInstallation } from '../../installations/useSelectedInstallation';
import { useBoardusersApi } from '../editing/useBoardusersApi';
import { useAddingFlow } from './useAddingFlow';

export const useLocalTransmitterAssociation = ({
  navigation,
  route,
}: MainStackProps<MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION>) => {
  const { deviceId, transmitterType, isNewInstallation, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { clearErrors } = useSelectedInstallation();
  const { toTransmitterList } = useAddingFlow(route.params);
  const isInfoLoading = useAppSelector(installationsSelectors.getTransmittersInfoLoader);
  const [isListening, setListening] = useState(false);

  // The callbacks use `listen` and `leave`, which are declared further down. That works because
  // they run on a press, after the render has finished. Each waits for the drawer to close before
  // it goes on.
  const { closeDrawer, setError, showDrawerWithCallbacks } = useDrawerError({
    buttonOne: { name: t('GLOBAL.RETRY'), callback: () => closeDrawer().then(() => listen()) },
    buttonTwo: { name: t('GLOBAL.CANCEL'), callback: () => closeDrawer().then(() => leave()) },
    onCloseAction: () => closeDrawer().then(() => leave()),
  });
  const { acquireLocalTransmitter } = useBoardusersApi(
    navigation,
    deviceId,
    showDrawerWithCallbacks,
    setError,
    transmitterType,
    false,
    isNewInstallation,
    undefined,
    impersonificationUser,
  );

  const listen: () => Promise<void> = useEffectEvent(async () => {
    // After a press on "Retry", the drawer closes first; the user may have left the screen by then.
    if (!navigation.isFocused()) return;
    clearErrors();
    // Turning this on restarts the countdown and hides "Cancel"; turning it off after the answer
    // freezes the one and brings back the other.
    setListening(true);
    await acquireLocalTransmitter();
    setListening(false);
  });

  // Resets the accessory being added before the list is shown, so that nothing of the broken-off
  // attempt stays in the store.
  const cancel = () => {
    dispatch(installationsActions.resetAddAccessory());
    toTransmitterList();
  };
  // An effect event, so a drawer callback from an earlier render still runs the latest `cancel`.
  const leave: () => void = useEffectEvent(cancel);

  // The acquisition needs the board's transmitter information, which may still be loading for a new automation.
  const hasStarted = useRef(false);
  useEffect(() => {
    // The loader may switch on and off again while the screen is open; the ref keeps that from
    // starting a second acquisition.
    if (isInfoLoading || hasStarted.current) return;
    hasStarted.current = true;
    listen();
  }, [isInfoLoading]);

  return { isListening, cancel };
};
