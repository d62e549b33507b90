/*
 * Puts together the information screen of one gateway. One hook collects the gateway's data, and
 * the resulting object is handed on to the rows, the tools and the status block, so these parts
 * work from the same values within a render. The screen keeps no state of its own; it picks the
 * titles and leaves out the tools section when there are no tools to list.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import { ItemCardList, PADDING, ScreenContainer, SimpleHeader, TitledSection } from '../../../ui';
import { TOOL_TITLES } from '../gatewayCardTypes';
import { GatewayStatusBlock } from './GatewayStatusBlock';
import { useGatewayTools } from './useGatewayTools';
import { useInformationRows } from './useInformationRows';
import { useInformedGateway } from './useInformedGateway';

/** The records of a gateway or sub-gateway: its status, its data and its tools. */
export const GatewayInformation = (props: MainStackProps<MainStackScreen.GATEWAY_INFORMATION>) => {
  const { t } = useTranslation();
  // Has to run before the two hooks below, which take its result.
  const gateway = useInformedGateway(props);
  const rows = useInformationRows(gateway);
  const { tools, openTool } = useGatewayTools(gateway);
  // The hook gives just two types, so false means a sub-gateway.
  const isGateway = gateway.type === DeviceEnum.GATEWAY;

  return (
    <ScreenContainer header={<SimpleHeader title={gateway.node?.Name} onBackPress={props.navigation.goBack} />}>
      <View style={styles.body}>
        <TitledSection title={t(isGateway ? 'GATEWAY_INFO.TITLE_GATEWAY' : 'GATEWAY_INFO.TITLE_SUBGATEWAY')}>
          <GatewayStatusBlock gateway={gateway} />
        </TitledSection>
        <TitledSection title={t('GATEWAY_INFO.INFORMATION_PLACEHOLDER')}>
          <ItemCardList listItems={rows} />
        </TitledSection>
        {tools.length > 0 && (
          <TitledSection title={t('GATEWAY_INFO.TOOLS_PLACEHOLDER')}>
            <ItemCardList
              listItems={tools.map((tool) => ({
                value: t(TOOL_TITLES[tool]),
                rightIcon: 'forward',
                // The row stays pressable while an update runs; openTool then answers with a
                // warning instead of opening the tool.
                onPress: () => openTool(tool),
              }))}
            />
          </TitledSection>
        )}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { gap: 24, padding: PADDING.DEFAULT },
});
