/*
 * Drives the form that adds or edits a transmitter, either a single board user or a remote control
 * with several buttons. It joins the button list, the accessory data and the save calls, and works
 * out what the user may change. A new transmitter is created from the form, while an edited remote
 * control is compared with its stored state, and the differences decide which call is made. A
 * failed call opens the error drawer of this hook, whose retry button runs the save again with the
 * current values.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { useDrawerError } from '../../../app/toasts/useDrawerError';
import { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { TransmitterGroup } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { getInstallationOfAutomation } from '../../automations/status/automationStatus.selectors';
import { useReadOnlyModeAutomation } from '../../automations/status/useReadOnlyModeAutomation';
import { useAddingFlow } from '../acquisition/useAddingFlow';
import { isLestraUser } from '../transmitterKinds';
import { commandsOf } from './boardFunctions';
import { changesOfRemoteControl, toBoardUser } from './remoteControlChanges';
import { setTransmitterState } from './setTransmitterState';
import { useAccessory } from './useAccessory';
import { useBoardusersApi } from './useBoardusersApi';
import { useHandleAddMultiButtons } from './useHandleAddMultiButtons';

export const useTransmitterFunction = ({ navigation, route }: MainStackProps<MainStackScreen.TRANSMITTER_FUNCTION>) => {
  const { deviceId, group, isEdit = false, transmitterType, isNewInstallation, impersonificationUser } = route.params;
  const isRemoteControl = transmitterType === TransmitterTypeEnum.RADIO_CONTROL;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { toTransmitterList } = useAddingFlow(route.params);
  const { canMyRole } = useRoleProvider();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const ownerId = useAppSelector((state) => getInstallationOfAutomation(state, deviceId)?.userId);
  // Every user can open this screen from the details, also a final user, who may not edit.
  const isReadOnly =
    isReadOnlyModeAutomation || !canMyRole(ACTIONS_PERMISSIONS.TRANSMITTER_DETAILS_EDIT_TRANSMITTER, ownerId);
  const selectedTransmitter = useAppSelector(installationsSelectors.getSelectedTransmitter);
  const [groupName, setGroupName] = useState<string>(group?.name ?? t('NO_NAME_DEVICE.GROUP'));

  const buttons = useHandleAddMultiButtons(isEdit, deviceId, group, selectedTransmitter);
  const { activeButtons, edited, newTransmitters } = buttons;
  // While a remote control is edited, its buttons hold the input, so the selected transmitter is
  // passed on only when there is no group.
  const { data, helpers } = useAccessory(
    deviceId,
    transmitterType,
    activeButtons,
    buttons.selectedButtonInfo,
    isEdit,
    group ? undefined : selectedTransmitter,
  );
  const { accessory, name } = data;

  // `saveAgain` is declared further down. That works because the callback runs only when the
  // button is pressed, and it saves after the drawer has closed.
  const { closeDrawer, setError, showDrawerWithCallbacks } = useDrawerError({
    buttonOne: { name: t('GLOBAL.RETRY'), callback: () => closeDrawer().then(() => saveAgain()) },
  });
  const api = useBoardusersApi(
    navigation,
    deviceId,
    showDrawerWithCallbacks,
    setError,
    transmitterType,
    isEdit,
    isNewInstallation,
    group,
    impersonificationUser,
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a scan does not apply to a later selection
  useEffect(() => () => void dispatch(installationsActions.setIsScannedByQr(false)), [dispatch, selectedTransmitter]);

  const saveNew = () => {
    if (isRemoteControl) {
      const codes = helpers.buildCodeaOfRadiocontrol();
      // Codes belong to buttons by their position among the active ones: with buttons 1 and 3 on,
      // the second code goes to button 3. A missing or empty code falls back to the accessory's
      // own.
      const created = activeButtons.map((button, index) => ({
        ...toBoardUser(button, accessory),
        code: codes?.[index] || accessory.code,
      }));
      return api.createMultiTransmitter(created, groupName);
    }
    const { mode, type, typeDescription } = accessory;
    const code = helpers.buildCodedOfSingleTransmitter();
    return api.createTransmitter(
      setTransmitterState({
        code,
        name,
        mode,
        type,
        typeDescription,
        automationId: deviceId,
        ...commandsOf(accessory),
      }),
    );
  };

  const saveSingle = () => {
    // Nothing has changed, so the screen closes without a request.
    if (!edited) return navigation.goBack();
    const change = { name, mode: accessory.mode, automationId: deviceId, ...commandsOf(accessory) };
    // The form's values are laid over the stored transmitter, so fields that the form does not
    // set, such as its code, are kept.
    return api.editTransmitter(setTransmitterState({ ...selectedTransmitter, ...change }));
  };

  // Board users that an earlier save of this screen created before it failed. The comparison
  // receives them so that a retry can take them into account.
  const createdBefore = data.transmitters.filter(({ code }) => api.hasCreated(code));
  const changes = group && changesOfRemoteControl(group, data.radioControlInfo, newTransmitters, createdBefore);

  // The first match wins, so the order matters. One button created and one removed need the
  // combined call, while one created with nothing else edited only joins the group. Two changed
  // and one removed go to `editMultiTransmitter`, which also takes the removal. The group name
  // goes along with each call.
  const saveRemoteControl = (stored: TransmitterGroup, { created, changed, removed }: NonNullable<typeof changes>) => {
    if (created.length && (edited || removed.length))
      return api.editAndCreateMultiTransmitter(created, changed, removed, groupName);
    if (created.length) return api.createMultiTransmitterInExistingGroup(created, groupName);
    if (changed.length) return api.editMultiTransmitter(changed, removed, groupName);
    if (removed.length) return api.deleteMultiTransmitter(removed, groupName);
    // With no button to save, only the name can differ. If it is the same too, the screen just
    // closes.
    return groupName === stored.name ? navigation.goBack() : api.editOnlyGroupName(groupName);
  };

  const save = () => {
    if (!isEdit) return saveNew();
    return group && changes ? saveRemoteControl(group, changes) : saveSingle();
  };
  // Sees the latest render, so a retry uses changes that already reflect what the failed save has
  // created.
  const saveAgain: () => unknown = useEffectEvent(save);

  // The shared input is cleared before leaving. An edit that began with a QR code leads to the
  // transmitter list instead of the previous screen.
  const cancel = () => {
    dispatch(installationsActions.resetAddAccessory());
    if (isEdit && !helpers.isFromQrCode) navigation.goBack();
    else toTransmitterList();
  };

  const isForbidden = isReadOnly || isLestraUser(selectedTransmitter);
  // Covers buttons switched on or removed and a new group name. Changes to a button's own data
  // show in `edited`.
  const isGroupChanged =
    !!changes && (changes.created.length + changes.removed.length > 0 || groupName !== group?.name);
  // An edit needs complete input and at least one change. For a new transmitter, the accessory
  // helpers decide alone.
  const cannotSave = isEdit ? buttons.editButtonDisabled || !(edited || isGroupChanged) : helpers.buttonDisabled;

  // `isLocked` also holds while the selected button of a remote control is off, so it has to be
  // switched on before its fields can be changed. A single transmitter has no such condition.
  return {
    buttons,
    data,
    helpers,
    groupName,
    setGroupName,
    selectButton: (id: number) => dispatch(installationsActions.setSelectedButton(id)),
    isReadOnly,
    /** Whether the user may change nothing, not even the name */
    isForbidden,
    isLocked: isForbidden || !data.transmitterInfo || (!buttons.isButtonActive && (!!group || isRemoteControl)),
    isSaveDisabled: isReadOnly || cannotSave,
    save,
    cancel,
  };
};

/**
 * Derived from the hook, so a change to what it returns reaches the components that use this type
 * without a second declaration.
 */
export type TransmitterForm = ReturnType<typeof useTransmitterFunction>;
