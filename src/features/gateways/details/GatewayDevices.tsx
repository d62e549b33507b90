/*
 * Lists the devices of one gateway or sub-gateway under its status card. The device comes from the
 * route params; its id selects what the card and the tree show and where a new device is added.
 * Presses on a card of the tree go to `useGatewayDevicePress`.
 */
import { StyleSheet } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, FLOAT_ADD_BUTTON_VIEW_STYLE, PADDING, ScreenContainer, SimpleHeader } from '../../../ui';
import { StatusCard } from '../../accesscontrol/status/StatusCard';
import { useGatewayDetailsStatus } from '../../accesscontrol/status/useGatewayDetailsStatus';
import { GatewayTree } from '../../installations/details/GatewayTree';
import { useAddNewDeviceDrawer } from '../addDevice/useAddNewDeviceDrawer';
import { useGatewayDevicePress } from './useGatewayDevicePress';

export const GatewayDevices = (props: MainStackProps<MainStackScreen.GATEWAY_DEVICES>) => {
  const { navigation, route } = props;
  const { device, impersonificationUser } = route.params;
  const { t } = useTranslation();
  // Decides alone whether the add button is rendered: when it is false, the footer is false too
  // and React draws nothing for it.
  const { canAddNewDevice } = useGatewayDetailsStatus(device);
  const { openAddDeviceDrawer } = useAddNewDeviceDrawer({ navigation, deviceId: device.id, impersonificationUser });
  // Gets the whole props, because it takes both the route and the navigation from the screen.
  const onDevicePress = useGatewayDevicePress(props);

  return (
    <ScreenContainer
      header={<SimpleHeader title={t('GATEWAY_DETAILS.MANAGEMENT_CARDS.TITLE')} onBackPress={navigation.goBack} />}
      stickyFooter={canAddNewDevice && <ButtonIcon iconName="add" onPress={openAddDeviceDrawer} style={styles.add} />}
    >
      <StatusCard deviceId={device.id} forceHideProgressButton />
      <GatewayTree deviceId={device.id} isGatewayDetails onCardPress={onDevicePress} style={styles.tree} />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  tree: { padding: PADDING.DEFAULT },
  add: { ...FLOAT_ADD_BUTTON_VIEW_STYLE, width: 52, height: 52 },
});
