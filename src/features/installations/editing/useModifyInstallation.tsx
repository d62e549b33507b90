/*
 * Holds the state of the installation form and decides what saving, cancelling and going back do.
 * The values found at opening are kept in opened, while the edits collect in form; both are sent
 * when an existing item is modified. New installations go through useCreateInstallation instead.
 * Failures of either path are thrown and meet in save, which shows them in one toast.
 */
import { isRejected } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useLocation } from '../../../app/network';
import { useHelperToast } from '../../../app/toasts';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Place } from '../../../operations/installations/siteRequest';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { getCurrentPosition } from '../../../platform/position';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../../ui';
import { useSelectedInstallation } from '../useSelectedInstallation';
import { formOf, newInstallationForm } from './installationForm';
import { LocationDrawer } from './LocationDrawer';
import { useCreateInstallation } from './useCreateInstallation';

type Form = Place & { iconName?: string };

/** Throws if nothing was edited: even then `edit` resolves, with another operation's failure or with nothing. */
const requireEdited = async (edit: Dispatched) => {
  const outcome = await edit.unwrap();
  if (!outcome) throw {} satisfies ThunkError;
  // The payload is missing when the operation threw instead of rejecting with a value; the empty
  // object then gives a toast without code or message.
  if (isRejected(outcome)) throw outcome.payload ?? {};
};

/** Tells users that location is off when the form opens: searching an address and joining a KEY need it. */
const useLocationCheck = () => {
  const { openGeolocationDrawerOff } = useLocation();
  // Lets the effect below run once per opening and still call the latest function without listing
  // it as a dependency.
  const tellLocationIsOff = useEffectEvent(openGeolocationDrawerOff);

  useEffect(() => {
    // Reading the position may outlast the form; the flag keeps the drawer from opening after the
    // user has left.
    let isOpen = true;
    getCurrentPosition().catch(() => isOpen && tellLocationIsOff());
    return () => {
      isOpen = false;
    };
  }, []);
};

export const useModifyInstallation = ({ route, navigation }: MainStackProps<MainStackScreen.MODIFY_INSTALLATION>) => {
  const { deviceId, siteId, isNewInstallation, isLocal, onSaveResult } = route.params ?? {};
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();
  const sheet = useBottomSheet();
  const { modifyInstallationFn, modifyAutomationFn } = useSelectedInstallation();
  // Looked up separately, because a device may have the same identifier as an installation.
  const { selectedDevice: device, getInstallation } = useInstallation(deviceId);
  // Left undefined for a device, so modify cannot fall back to changing the installation when the
  // device is gone.
  const installation = deviceId === undefined ? getInstallation(siteId) : undefined;

  // The function runs on the first render only. Later changes in the store do not overwrite what
  // the user is typing, and opened stays the state before any edit.
  const [opened] = useState<Form>(() => {
    if (device) return { name: device.Name ?? '', description: device.Description ?? '', iconName: device.IconName };
    return installation ? formOf(installation) : newInstallationForm(isLocal);
  });
  const [form, setForm] = useState(opened);
  // Merges into the state held at that moment, so two changes in the same render do not undo each
  // other.
  const change = (changed: Partial<Form>) => setForm((held) => ({ ...held, ...changed }));

  const { createLocal, createConnected, discardAnd } = useCreateInstallation(form, navigation);
  useLocationCheck();

  // A device needs its site as well; without one, the code reaches the throw at the end. That
  // throw is synchronous, so modify has to be called inside a try, as save does.
  const modify = () => {
    const { name, description = '', iconName } = form;
    const siteOfDevice = device?.SiteId;
    if (device && siteOfDevice)
      return requireEdited(
        modifyAutomationFn({ deviceId: device.Id, siteId: siteOfDevice, name, description, iconName, opened }),
      );
    if (installation) return requireEdited(modifyInstallationFn({ ...form, opened, siteId: installation.id }));
    // The installation or automation was deleted while the form was open.
    throw {} satisfies ThunkError;
  };

  const save = async () => {
    // Becomes true only after an edit has succeeded. Creating an installation therefore reports
    // false to onSaveResult, even when it works.
    let isModified = false;
    setLoader(true);
    try {
      if (!isNewInstallation) {
        await modify();
        isModified = true;
        navigation.goBack();
      } else if (isLocal) createLocal();
      else await createConnected();
    } catch (failure) {
      // Whatever was thrown is read as a ThunkError; the cast does not check it.
      const { code, message } = failure as ThunkError;
      openErrorToast(code, message);
    } finally {
      // Runs after success and failure alike, so the loader cannot stay on. For a local
      // installation it closes at once, because createLocal returns without waiting for the board.
      setLoader(false);
      onSaveResult?.(isModified);
    }
  };

  const chooseAddress = () =>
    sheet.open({
      id: BOTTOM_SHEET_ID.LOCATION_DRAWER,
      keepMaxHeight: true,
      content: (
        <LocationDrawer
          initialAddress={form.address || undefined}
          onProceedPress={({ formattedAddress, latitude, longitude }) => {
            // The address and its coordinates change together; setting one alone would leave the
            // form describing two places.
            change({ address: formattedAddress, latitude, longitude });
            sheet.close();
          }}
        />
      ),
    });

  const openInstallations = () =>
    navigation.navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.INSTALLATIONS });

  // Both ways out of a new installation first give up what may already exist in the cloud. They
  // differ in the destination: cancel leads to the list of installations, goBack to the previous
  // screen.
  const cancel = isNewInstallation ? () => discardAnd(openInstallations) : navigation.goBack;
  const goBack = isNewInstallation ? () => discardAnd(navigation.goBack) : undefined;
  useWayBack(goBack);

  const isDevice = deviceId !== undefined;
  // The form of a device is filled without a time zone, so requiring one there would block saving
  // for good.
  const canSave = !!form.name && (isDevice || !!form.timezone);
  return { form, isDevice, canSave, change, chooseAddress, save, goBack, cancel };
};
