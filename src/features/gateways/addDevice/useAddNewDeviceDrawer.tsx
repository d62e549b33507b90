/*
 * Runs the whole flow of adding a device, from the choice of a kind to the screen that scans or
 * configures it. The first drawer reports a kind; if the current device can be the parent, the
 * flow goes straight on, otherwise a second drawer shows the tree and reports the chosen parent.
 * Virtual automations need an extra request for the parent's free terminals before their screen
 * can open. Callers can also open the tree drawer directly and read the chosen node from the
 * returned state.
 */
import { useState } from 'react';
import type { MainStackNavigation, OnBehalf } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useDrawerError } from '../../../app/toasts/useDrawerError';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { checkIfDeviceIsGateway, checkIfDeviceIsSubGateway } from '../../../domain/devices/deviceKinds';
import { getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../../ui';
import { AddNewDevice } from './AddNewDevice';
import { AddNewDeviceTree } from './AddNewDeviceTree';
import { type AddTarget, useAddTarget } from './useAddTarget';

interface AddNewDeviceOptions extends AddTarget, OnBehalf {
  navigation: Pick<MainStackNavigation, 'navigate'>;
  /** The device has just come online: a new device is added under it without asking for a parent. */
  fromGatewayCreation?: boolean;
}

/**
 * Either list may be empty, but both are present, so callers can read length without further
 * checks.
 */
type Terminals = { inputs: number[]; outputs: number[] };

/** Opens the drawers that add a device to an installation, a gateway or a sub-gateway, or that choose any device. */
export const useAddNewDeviceDrawer = ({
  navigation,
  deviceId,
  isInstallation,
  impersonificationUser,
  fromGatewayCreation,
}: AddNewDeviceOptions) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { open: openToast } = useHelperToast();
  const tellFailure = useTellFailure();
  const errorDrawer = useDrawerError();
  const { deviceModels, device } = useAddTarget({ deviceId, isInstallation });
  // The last node picked in the tree drawer, undefined until then. When the wanted kind is
  // UNKNOWN, setting it is the only result besides closing the drawer.
  const [deviceSelected, setDeviceSelected] = useState<DeviceTreeNode>();

  // Route parameters shared by each screen opened from here.
  const handedOn = { isNewInstallation: false, impersonificationUser };

  const scanSubGateway = (parentId: number) =>
    navigation.navigate(MainStackScreen.SCAN_QR_CODE_SUBGATEWAY, { ...handedOn, deviceId: parentId });

  /** With `terminals`, the new automation is a virtual one. */
  const configureAutomation = (parentId: number, terminals?: Terminals) =>
    navigation.navigate(MainStackScreen.MANUAL_CONFIGURATION, {
      ...handedOn,
      deviceId: parentId,
      isVirtualDevice: !!terminals,
      ...terminals,
    });

  /** Fetches the gateway's free terminals. Undefined after a failure, which has been shown. */
  const fetchTerminals = async (parentId: number, modelId?: number): Promise<Terminals | undefined> => {
    // The category is looked up from the model id because a tree node carries no category of its
    // own here. Whatever is not a gateway is queried as a sub-gateway.
    const isGateway = checkIfDeviceIsGateway(getDeviceModelByModelId(deviceModels, modelId)?.categoryId);
    const getInfo = isGateway ? installationsAsync.getGatewayInfo : installationsAsync.getSubGatewayInfo;
    setLoader(true);
    try {
      // unwrap turns a rejected thunk into an exception, which the catch below reports; without it
      // a failure would look like a result.
      const { allowedInputs, allowedOutputs } = await dispatch(getInfo(parentId)).unwrap();
      // Missing lists become empty ones, which keeps undefined free to mean that the request
      // failed.
      return { inputs: allowedInputs ?? [], outputs: allowedOutputs ?? [] };
    } catch (failure) {
      tellFailure(failure as ThunkError);
    } finally {
      // Runs on success and on failure, and before the awaiting caller continues, so the loader is
      // switched off before the next screen or message appears.
      setLoader(false);
    }
  };

  // Sub-gateways and automations navigate at once with the node's id. Only a virtual automation
  // continues past the third check, since it has to wait for the terminals.
  const onParentChosen = async (node: DeviceTreeNode, kind: DeviceEnum) => {
    close();
    setDeviceSelected(node);
    if (kind === DeviceEnum.SUB_GATEWAY) scanSubGateway(node.Id);
    if (kind === DeviceEnum.AUTOMATION) configureAutomation(node.Id);
    if (kind !== DeviceEnum.VIRTUAL_AUTOMATION) return;

    const terminals = await fetchTerminals(node.Id, node.ModelId);
    // The failure has already been shown, so a second message would be wrong.
    if (!terminals) return;
    if (terminals.inputs.length || terminals.outputs.length) return configureAutomation(node.Id, terminals);
    openToast({
      type: 'error',
      title: 'GENERIC_MESSAGE_TOAST.TITLE.ERROR',
      subtitle: 'CANT_ADD_VIRTUAL_AUTOMATION_TOAST_ERROR',
    });
  };

  // `deviceTypeWantAdd` decides which rows can be chosen and comes back as the kind in
  // onParentChosen. Automations are left out unless the caller asks for them.
  const openAddNewDeviceTreeDrawer = (deviceTypeWantAdd: DeviceEnum, showAutomations = false) =>
    open({
      id: BOTTOM_SHEET_ID.ADD_NEW_DEVICE_TREE,
      title: t('ADD_NEW_DEVICE_TREE.TITLE'),
      keepMaxHeight: true,
      content: (
        <AddNewDeviceTree
          deviceId={deviceId}
          isInstallation={isInstallation}
          deviceTypeWantAdd={deviceTypeWantAdd}
          showAutomations={showAutomations}
          onButtonPress={onParentChosen}
        />
      ),
    });

  // Uses the current device as the parent, so no tree is shown. Under a sub-gateway the drawer
  // stays open until usable terminals have arrived; otherwise it closes first, leaving the screen
  // free for the loader and a possible error drawer.
  const addVirtualAutomation = async (isUnderSubGateway: boolean) => {
    if (!isUnderSubGateway) close();
    const terminals = await fetchTerminals(deviceId, device?.modelId);
    // Both lists must have an entry: inputs [1, 2] with outputs [] do not open the configuration
    // screen.
    if (terminals?.inputs.length && terminals.outputs.length) {
      close();
      configureAutomation(deviceId, terminals);
    } else if (terminals && !isUnderSubGateway) {
      // Clears the text and the buttons that the drawer has kept from its last failure.
      errorDrawer.setError();
      errorDrawer.showDrawerWithCallbacks();
    }
  };

  // The order of the branches matters: each handles a case in which the parent is already known,
  // and the last one asks for it in the tree. For an installation `device` is undefined, so apart
  // from a new gateway its kinds go to the tree. Right after a gateway's creation the tree is
  // never opened, and a kind without a branch does nothing.
  const onKindChosen = (kind: DeviceEnum) => {
    const isGateway = checkIfDeviceIsGateway(device?.categoryId);
    const isSubGateway = checkIfDeviceIsSubGateway(device?.categoryId);

    if (kind === DeviceEnum.GATEWAY && isInstallation) {
      close();
      navigation.navigate(MainStackScreen.SCAN_QR_CODE_GATEWAY, { ...handedOn, siteId: deviceId });
    } else if (kind === DeviceEnum.VIRTUAL_AUTOMATION && (isSubGateway || fromGatewayCreation)) {
      addVirtualAutomation(isSubGateway);
    } else if (kind === DeviceEnum.AUTOMATION && (isSubGateway || fromGatewayCreation)) {
      close();
      configureAutomation(deviceId);
    } else if (kind === DeviceEnum.SUB_GATEWAY && (isGateway || fromGatewayCreation)) {
      close();
      scanSubGateway(deviceId);
    } else if (!fromGatewayCreation) {
      openAddNewDeviceTreeDrawer(kind);
    }
  };

  const openAddDeviceDrawer = () =>
    open({
      id: BOTTOM_SHEET_ID.ADD_NEW_DEVICE,
      content: <AddNewDevice deviceId={deviceId} isInstallation={isInstallation} onAddPress={onKindChosen} />,
    });

  return { openAddDeviceDrawer, openAddNewDeviceTreeDrawer, deviceSelected };
};
