/*
 * Offers the kinds of device that can be added at a given place and reports the chosen one. The
 * place comes from useAddTarget: an installation, or a node when it is a device. Four candidates
 * are tested against the tree or the installation, and those that pass become radio rows. The
 * button only hands over the choice; adding the device is left to the caller.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { checkIfDeviceIsGateway } from '../../../domain/devices/deviceKinds';
import { getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import { CategoryDevice, DeviceEnum, GatewayModelID } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, COLORS, DrawerScroll, Icon, MARGIN, PADDING, Text, Touchable } from '../../../ui';
import { canAddToDeviceTree, checkIfWeCanAddVirtualDevices } from '../deviceTreeRules';
import { type AddTarget, useAddTarget } from './useAddTarget';

interface AddNewDeviceProps extends AddTarget, ViewProps {
  onAddPress: (kind: DeviceEnum) => void;
}

/** Asks what kind of device to add. Only kinds that there is room for can be chosen. */
export const AddNewDevice = ({ deviceId, isInstallation, onAddPress, style, ...others }: AddNewDeviceProps) => {
  const { t } = useTranslation();
  const { deviceModels: models, installation, device, node, tree } = useAddTarget({ deviceId, isInstallation });
  // Undefined until a row is pressed, which keeps the button disabled.
  const [chosen, setChosen] = useState<DeviceEnum>();

  // Without models or a tree the answer is no, so these kinds are not offered before both are
  // there.
  const hasRoomFor = (category: CategoryDevice) =>
    !!models && !!tree && canAddToDeviceTree(tree, models, category, true);
  // The order here is the order on the screen, since filtering keeps it. A gateway goes directly
  // into an installation, so it is offered only when there is no node and the installation is not
  // local. The virtual automation takes its label from the model catalogue, so the label is
  // undefined while the models are.
  const kinds = [
    {
      kind: DeviceEnum.GATEWAY,
      label: t('ADD_NEW_DEVICE_DRAWER.GATEWAY'),
      isOffered: !node && !installation?.isLocal,
    },
    {
      kind: DeviceEnum.SUB_GATEWAY,
      label: t('ADD_NEW_DEVICE_DRAWER.SUB_GATEWAY'),
      isOffered: hasRoomFor(CategoryDevice.SubGateway),
    },
    {
      kind: DeviceEnum.AUTOMATION,
      label: t('ADD_NEW_DEVICE_DRAWER.AUTOMATION'),
      isOffered: hasRoomFor(CategoryDevice.Automation),
    },
    {
      kind: DeviceEnum.VIRTUAL_AUTOMATION,
      label: getDeviceModelByModelId(models, GatewayModelID.VIRTUAL_DEVICE)?.description,
      isOffered:
        !!models &&
        !!tree &&
        checkIfWeCanAddVirtualDevices({ models, selectedDevice: node, selectedInstallation: installation }),
    },
  ].filter(({ isOffered }) => isOffered);

  // The empty text needs a node, and its wording depends on whether that device is a gateway. A
  // divider comes before each row but the first, so with three kinds there are two dividers and
  // none at the edges.
  return (
    <DrawerScroll>
      <View {...others} style={[styles.body, style]}>
        <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
          {t('ADD_NEW_DEVICE_DRAWER.TITLE')}
        </Text>
        {node && !kinds.length && (
          <Text>
            {t(
              checkIfDeviceIsGateway(device?.categoryId)
                ? 'ADD_NEW_DEVICE_DRAWER.EMPTY_GATEWAY'
                : 'ADD_NEW_DEVICE_DRAWER.EMPTY_SUBGATEWAY',
            )}
          </Text>
        )}
        {kinds.map(({ kind, label }, position) => (
          <Fragment key={kind}>
            {position > 0 && <View style={styles.divider} />}
            <Touchable role="radio" aria-checked={kind === chosen} onPress={() => setChosen(kind)} style={styles.row}>
              <Text type="TEXT_L7" customStyle={styles.label}>
                {label}
              </Text>
              {kind === chosen ? (
                <Icon name="selected-radio" color="bluette" />
              ) : (
                <Icon name="empty-radio" color="black" />
              )}
            </Touchable>
          </Fragment>
        ))}
        <ButtonText disabled={!chosen} onPress={() => chosen && onAddPress(chosen)} style={styles.button}>
          {t('GLOBAL.ADD')}
        </ButtonText>
      </View>
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({
  body: { paddingHorizontal: PADDING.DEFAULT },
  title: { marginBottom: MARGIN.DEFAULT },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  label: { flex: 1 },
  divider: { height: 1, backgroundColor: COLORS.SEPARATOR },
  button: { marginTop: 24 },
});
