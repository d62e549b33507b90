/*
 * Draws a device tree as nested cards that can be opened and closed. `GatewayTree` takes the nodes
 * and the open state from `useGatewayTree` and walks the nodes recursively, descending into the
 * open ones. Each row reads its own status and blocked flag from the store, so a store update need
 * not pass through the tree. Both components are memoised, which pays off as long as their props
 * keep the same references.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import type { DeviceModels } from '../../../domain/devices/modelCatalogue';
import { installationsSelectors } from '../../../domain/installations';
import { findByIdInDeviceTree } from '../../../domain/installations/deviceTree';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import type { CloudTask } from '../../../domain/records/tasks';
import { isTaskRunning, isUIBlockingTaskType } from '../../../domain/tasks/taskStates';
import { PADDING } from '../../../ui';
import { GatewayCard } from '../../gateways/GatewayCard';
import { GatewayCardType } from '../../gateways/gatewayCardTypes';
import { useGatewayTree } from './useGatewayTree';

/** Whether a restore runs on the device or on one below it in the tree. */
const isBlocked = (node: DeviceTreeNode, tasks: CloudTask[], deviceIdsWithTaskRunning: number[] = []) =>
  tasks.some(
    (task) =>
      isTaskRunning(task) &&
      isUIBlockingTaskType(task.type) &&
      task.deviceId !== undefined &&
      deviceIdsWithTaskRunning.includes(task.deviceId) &&
      !!findByIdInDeviceTree(node, task.deviceId),
  );

/**
 * `memo` compares these props by reference, so a new object, array or function in any of them
 * draws the row again.
 */
interface DeviceRowProps {
  node: DeviceTreeNode;
  isOpen: boolean;
  /**
   * Takes the id so that all rows can share one function. A closure made per row in `GatewayTree`
   * would differ on each render and defeat the memo.
   */
  onToggle: (id: number) => void;
  onCardPress?: (node: DeviceTreeNode) => void;
  deviceModels?: DeviceModels;
  deviceIdsWithTaskRunning?: number[];
  isLocal?: boolean;
}

/** Selects its own device's state, so that a change re-renders only this row. */
const DeviceRow = memo(
  ({ node, isOpen, onToggle, onCardPress, deviceModels, deviceIdsWithTaskRunning, isLocal }: DeviceRowProps) => {
    const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, node.Id));
    // The selector walks the tasks and the subtree after store updates but yields a boolean, so a
    // task that merely progresses does not redraw the row. For a restore on a grandchild, the
    // child and the grandparent both get true, while a sibling branch gets false.
    const disabled = useAppSelector((state) =>
      isBlocked(node, installationsSelectors.getSyncTask(state), deviceIdsWithTaskRunning),
    );

    return (
      <GatewayCard
        type={GatewayCardType.NONE}
        gateway={node}
        status={status}
        deviceModels={deviceModels}
        showSubGateway={isOpen}
        setShowSubGateway={() => onToggle(node.Id)}
        onCardPress={() => onCardPress?.(node)}
        isLocal={isLocal}
        disabled={disabled}
        style={styles.row}
      />
    );
  },
);
// The component is an anonymous arrow function inside `memo`, so it needs a name for developer
// tools and warnings.
DeviceRow.displayName = 'DeviceRow';

interface GatewayTreeProps extends ViewProps {
  /** The installation or, with `isGatewayDetails`, the gateway whose devices are shown. */
  deviceId: number;
  isGatewayDetails?: boolean;
  /** Only a restore of one of these devices disables cards. */
  deviceIdsWithTaskRunning?: number[];
  /**
   * Pass a stable function: it reaches every row, and a new one on each render redraws them all.
   */
  onCardPress?: (node: DeviceTreeNode) => void;
}

/** The tree of an installation's or a gateway's devices. */
export const GatewayTree = memo(
  ({ deviceId, isGatewayDetails = false, deviceIdsWithTaskRunning, onCardPress, ...others }: GatewayTreeProps) => {
    const { itemsToRender, childStates, toggleChild, deviceModels, isLocal } = useGatewayTree(
      deviceId,
      isGatewayDetails,
    );

    // Calls itself for the children of an open node, so the depth follows the data. Each level is
    // wrapped in a view with a left margin of 20, which puts a grandchild 40 from the edge.
    const renderNodes = (nodes: DeviceTreeNode[]) =>
      nodes.map((node) => {
        // A node without an entry counts as closed. The state is keyed by device id and held
        // outside the rows, so it outlives the rows that unmount when a parent closes.
        const isOpen = childStates?.[node.Id] ?? false;
        return (
          <View key={String(node.Id)}>
            <DeviceRow
              node={node}
              isOpen={isOpen}
              onToggle={toggleChild}
              onCardPress={onCardPress}
              deviceModels={deviceModels}
              deviceIdsWithTaskRunning={deviceIdsWithTaskRunning}
              isLocal={isLocal}
            />
            {isOpen && !!node.Children?.length && <View style={styles.children}>{renderNodes(node.Children)}</View>}
          </View>
        );
      });

    return <View {...others}>{renderNodes(itemsToRender)}</View>;
  },
);
GatewayTree.displayName = 'GatewayTree';

const styles = StyleSheet.create({
  row: { paddingVertical: PADDING.SMALL },
  children: { marginLeft: 20 },
});
