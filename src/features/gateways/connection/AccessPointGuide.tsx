/*
 * Shows an icon and the instructions for opening a gateway's access point, chosen by model id from
 * a table of guides. The gateway's display name comes from a different source, the device models
 * in the store, so the texts and the name can be present or missing independently. It only
 * displays: joining the access point is left to the screen around it.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { GatewayConfigurationData } from '../../../domain/gateways/gatewayModels';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { CircleIcon, COLORS, MARGIN, PADDING, Text } from '../../../ui';

/** Explains how to make a gateway of the model open its access point. Fills a screen's body. */
export const AccessPointGuide = ({ modelId = GatewayModelID.UNKNOWN }: { modelId?: number }) => {
  const { t } = useTranslation();
  // Needed only for the model's description in the subtitle; the guide itself does not depend on
  // the store.
  const models = useAppSelector(installationsSelectors.getDeviceModels);
  // The guide of the HYL family also fits models without a guide of their own.
  const guide = GatewayConfigurationData[modelId] ?? GatewayConfigurationData[GatewayModelID.HYL];

  // Even the fallback entry is treated as optional, so without a guide the subtitle is still
  // drawn.
  return (
    <View style={styles.guide}>
      {guide && (
        <CircleIcon
          name={guide.icon}
          size="statusBig"
          color="black"
          backgroundColor={COLORS.LIGHT_BLUE_0_3}
          style={styles.icon}
        />
      )}
      <Text type="TEXT_L6" customStyle={styles.text}>
        {t('GATEWAY_RESET_INFO.SUBTITLE', { gateway: getDeviceModelByModelId(models, modelId)?.description })}
      </Text>
      <Text customStyle={styles.text}>{guide && t(guide.description)}</Text>
      <Text customStyle={styles.text}>{guide && t(guide.subDescription)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  guide: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: MARGIN.DEFAULT, padding: PADDING.DEFAULT },
  icon: { width: 70, height: 70 },
  text: { textAlign: 'center' },
});
