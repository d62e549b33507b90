/*
 * Shows a gateway's status as a card with icon, badge, title and description, and below it the
 * signal card if the model has a signal level. Pressing the card asks whether to repeat the
 * initialisation, as long as that is possible. While the phone is offline the title changes to
 * read-only mode, but the icon and badge still follow the status in the store.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { getGenericDeviceInformation } from '../../../domain/devices/deviceStatus';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { GatewaySignalCard } from '../../../local/screens/GatewaySignalCard';
import { COLORS, IconWithSideIcon, ItemCard, PADDING, RowSeparator, Text } from '../../../ui';
import { staticBoardClassIcon } from '../../installations/deviceIcons';
import { getGwStatusLabel } from '../gatewayStatus';
import { useGatewaySignal } from './useGatewaySignal';
import type { InformedGateway } from './useInformedGateway';
import { useRepeatInit } from './useRepeatInit';

/** The gateway's status and, for models that measure it, the strength of its signal. */
export const GatewayStatusBlock = ({ gateway }: { gateway: InformedGateway }) => {
  const { node, model, info, status, isOnline, isOffline } = gateway;
  const { t } = useTranslation();
  const configurationStates = useAppSelector(installationsSelectors.getDeviceModelsConfiguration);
  const icon = staticBoardClassIcon(model?.id, model?.boardClass);
  // Undefined while no repeat is possible; the card then gets neither a press action nor the
  // forward icon.
  const askToRepeatInit = useRepeatInit(gateway, icon);
  // Called for models without a signal level too, because hooks may not be called conditionally.
  // This costs no request, as a measurement starts only on a press.
  const signal = useGatewaySignal(gateway);

  const label = getGwStatusLabel(configurationStates, node?.ModelId, isOnline, status);
  // isOffline is about the phone and isOnline about the gateway, so both can be true at once.
  const title = isOffline ? t('AUTOMATION_DETAILS.STATUS.READ_ONLY_MODE') : label.title;
  // The label of a gateway that is not configured takes its title from the same function, so the
  // description is left out below when both texts are equal.
  const description = getGenericDeviceInformation(configurationStates, info?.modelId, status?.configured);

  return (
    <View style={styles.block}>
      <ItemCard onPress={askToRepeatInit} rightIcon={askToRepeatInit && 'forward'} iconSize="small" iconColor="black">
        <View style={styles.row}>
          <IconWithSideIcon
            centerIcon={{ name: icon, size: 'statusBig', color: label.iconColor }}
            bottomRightIcon={label.iconBadge}
          />
          <View style={styles.texts}>
            <Text type="TEXT_B2">{title}</Text>
            {!!description && description !== title && <Text>{description}</Text>}
          </View>
        </View>
      </ItemCard>
      {model?.signalLevel && (
        <>
          <RowSeparator />
          <GatewaySignalCard {...signal} />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  texts: { flex: 1 },
});
