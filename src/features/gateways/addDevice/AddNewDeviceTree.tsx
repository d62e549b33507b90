/*
 * Lets the user pick the device under which a new one is to be placed. listParentChoices turns the
 * tree, the search text and the statuses into flat rows, each with a level and a disabled flag.
 * The rows are drawn as radio cards, and the chosen node is kept here until the button passes it
 * on with the wanted kind.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import type { DeviceEnum } from '../../../domain/enumerations/devices';
import { installationsSelectors } from '../../../domain/installations';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, Inputs, InputTypes, MARGIN, PADDING } from '../../../ui';
import { GatewayCard } from '../GatewayCard';
import { GatewayCardType } from '../gatewayCardTypes';
import { listParentChoices } from './parentChoices';
import { type AddTarget, useAddTarget } from './useAddTarget';

interface AddNewDeviceTreeProps extends AddTarget {
  /** With `UNKNOWN` every device can be chosen. */
  deviceTypeWantAdd: DeviceEnum;
  showAutomations?: boolean;
  hasSearch?: boolean;
  onButtonPress: (node: DeviceTreeNode, deviceTypeWantAdd: DeviceEnum) => void;
}

/**
 * Left margin for each level of depth: a row at level 2 starts at 40.
 */
const INDENT = 20;

/** Asks for the parent of a new device. Devices that cannot be its parent are greyed out. */
export const AddNewDeviceTree = ({
  deviceId,
  isInstallation,
  deviceTypeWantAdd: wanted,
  showAutomations = false,
  hasSearch = true,
  onButtonPress,
}: AddNewDeviceTreeProps) => {
  const { t } = useTranslation();
  const { deviceModels: models, tree } = useAddTarget({ deviceId, isInstallation });
  const statuses = useAppSelector(installationsSelectors.getAllInstallationDevicesStatus);
  const [searched, setSearched] = useState('');
  // Kept apart from the rows, so a search that hides the chosen device does not undo the choice.
  const [chosen, setChosen] = useState<DeviceTreeNode>();

  // Stays empty until both the tree and the models are there. The rows are computed again on each
  // render, so typing in the search field updates them at once.
  const rows =
    tree && models
      ? listParentChoices({ tree, isInstallation, wanted, showAutomations, searched, models, statuses })
      : [];

  // Rows are matched by Id and not by object, so the radio stays marked when the tree is rebuilt.
  // The "handled" setting lets a tap choose a row while the search keyboard is open, instead of
  // only closing the keyboard.
  return (
    <View style={styles.body}>
      {hasSearch && (
        <Inputs
          id="search"
          type={InputTypes.SEARCH}
          placeholder={t('ADD_NEW_DEVICE_TREE.PLACEHOLDER')}
          value={searched}
          setValue={setSearched}
        />
      )}
      <FlatList
        data={rows}
        keyExtractor={({ node }) => String(node.Id)}
        renderItem={({ item: { node, level, disabled } }) => (
          <GatewayCard
            type={GatewayCardType.DRAWER}
            gateway={node}
            deviceModels={models}
            isSelected={node.Id === chosen?.Id}
            disabled={disabled}
            onCardPress={() => setChosen(node)}
            style={[styles.row, { marginLeft: level * INDENT }]}
          />
        )}
        bounces={false}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      />
      <ButtonText disabled={!chosen} onPress={() => chosen && onButtonPress(chosen, wanted)}>
        {t('GLOBAL.ADD')}
      </ButtonText>
    </View>
  );
};

/**
 * Shrinking lets the body become smaller than its rows, so the list scrolls between the search
 * field and the button.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, flexShrink: 1, gap: MARGIN.SMALL, paddingHorizontal: PADDING.DEFAULT },
  row: { paddingVertical: PADDING.SMALL },
});
