/*
 * Lists the devices that getInErrorDevices reports for one site, each as an error card that opens
 * the device. The useInstallation hook supplies the installation, the models, the statuses and the
 * devices in error. Each device is then paired with its node in the installation's device tree,
 * because the card draws the node while the status lookup and the navigation use the device.
 */
import { StyleSheet } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { checkIfDeviceIsGatewayOrSubGateway } from '../../../domain/devices/deviceKinds';
import { findByIdInDeviceTree } from '../../../domain/installations/deviceTree';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { SiteDevice } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import { COLORS, PADDING, ScreenContainer, Separator, SimpleHeader, Text } from '../../../ui';
import { GatewayCard } from '../../gateways/GatewayCard';
import { GatewayCardType } from '../../gateways/gatewayCardTypes';

/**
 * Stands outside the list component so that its identity stays the same between renders; a
 * separator defined inline would be a new component type each time and be remounted. It reads
 * styles only when it renders, after the module has loaded.
 */
const Line = () => <Separator style={styles.line} />;

/** The devices of an installation that are disconnected or not configured yet, each with the reason. */
export const InstallationErrorsList = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.ERRORS_LIST_INSTALLATION>) => {
  const { t } = useTranslation();
  const { siteId, impersonificationUser } = route.params;
  const { selectedInstallation, deviceModels, states, getInErrorDevices } = useInstallation(siteId);
  const tree = selectedInstallation?.devicesTree;

  // Maps and filters in one pass: a device found in the tree gives one row, any other gives none.
  // With devices 5, 7 and 9 and no node for 7, the rows are 5 and 9. As long as there is no
  // installation, tree is undefined and the list stays empty.
  const rows = getInErrorDevices().flatMap((device) => {
    const node = tree && findByIdInDeviceTree(tree, device.id);
    return node ? [{ device, node }] : [];
  });

  // Replaces this list, so that going back from the device leads to the installation.
  const showDevice = (device: SiteDevice) => {
    // The gateway screen takes the whole device, the automation screen only its id.
    if (checkIfDeviceIsGatewayOrSubGateway(device.categoryId))
      navigation.replace(MainStackScreen.GATEWAY_DETAILS, { device, impersonificationUser });
    else navigation.replace(MainStackScreen.AUTOMATION_DETAILS, { deviceId: device.id, impersonificationUser });
  };

  // The list scrolls by itself, so the container around it must not.
  return (
    <ScreenContainer
      disableScroll
      needKeyboardAvoiding={false}
      header={<SimpleHeader title={selectedInstallation?.name} onBackPress={navigation.goBack} />}
    >
      <FlashList
        data={rows}
        keyExtractor={({ device }) => String(device.id)}
        renderItem={({ item: { device, node } }) => (
          <GatewayCard
            type={GatewayCardType.ERROR}
            gateway={node}
            deviceModels={deviceModels}
            status={states[device.id]}
            onCardPress={() => showDevice(device)}
          />
        )}
        ListHeaderComponent={
          <Text type="TEXT_H3" role="heading" customStyle={styles.title}>
            {t('INSTALLATION_LIST_ERROR_PAGE.TITLE')}
          </Text>
        }
        ItemSeparatorComponent={Line}
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={styles.list}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  list: { padding: PADDING.DEFAULT },
  title: { marginBottom: PADDING.DEFAULT },
  line: { backgroundColor: COLORS.SEPARATOR },
});
