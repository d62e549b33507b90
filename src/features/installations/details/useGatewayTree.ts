import { useCallback, useState } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { getInstallationOfAutomation } from '../../automations/status/automationStatus.selectors';

const NO_NODES: DeviceTreeNode[] = [];

/** Whether a device's children are shown, by the device's identifier. */
type ChildStates = Partial<Record<number, boolean>>;

const initializeChildStates = (nodes: DeviceTreeNode[]): ChildStates =>
  Object.assign({}, ...nodes.map(({ Id, Children = [] }) => ({ [Id]: true, ...initializeChildStates(Children) })));

/** The top level of an installation's or a gateway's device tree, and which devices are unfolded. */
export const useGatewayTree = (deviceId: number, isGatewayDetails: boolean) => {
  const { selectedDevice, selectedInstallation, deviceModels } = useInstallation(deviceId);
  const installationOfDevice = useAppSelector((state) => getInstallationOfAutomation(state, deviceId));
  const itemsToRender = (isGatewayDetails ? selectedDevice : selectedInstallation?.devicesTree)?.Children ?? NO_NODES;

  const [childStates, setChildStates] = useState<ChildStates>();
  // The tree may arrive after the first render. Devices that are added later start folded.
  if (!childStates && itemsToRender.length) setChildStates(initializeChildStates(itemsToRender));

  const toggleChild = useCallback((id: number) => setChildStates((states) => ({ ...states, [id]: !states?.[id] })), []);

  const { isLocal } = (isGatewayDetails ? installationOfDevice : selectedInstallation) ?? {};
  return { itemsToRender, childStates, toggleChild, deviceModels, isLocal };
};
