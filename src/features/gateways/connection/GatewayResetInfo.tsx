/*
 * Shows the access point instructions for the gateway's model, with a button to press once they
 * have been followed. What happens then, and on going back, is decided by the hook, which gets the
 * complete screen props.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DEFAULT_BUTTON_STICKY_VIEW_STYLE, ScreenContainer, SimpleHeader } from '../../../ui';
import { SectionTools, TOOL_TITLES } from '../gatewayCardTypes';
import { AccessPointGuide } from './AccessPointGuide';
import { useGatewayResetInfo } from './useGatewayResetInfo';

/** Joins a gateway's access point, to configure the gateway's Wi-Fi or to open one of its tools. */
export const GatewayResetInfo = (props: MainStackProps<MainStackScreen.GATEWAY_RESET_INFO>) => {
  // The default affects only the title here: the hook reads the route itself and does not receive
  // it.
  const { gatewayInfo, section = SectionTools.WIFI } = props.route.params;
  const { t } = useTranslation();
  const { onDone, goBack } = useGatewayResetInfo(props);

  return (
    <ScreenContainer
      header={<SimpleHeader title={t(TOOL_TITLES[section])} onBackPress={goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={<ButtonText onPress={onDone}>{t('GLOBAL.DONE')}</ButtonText>}
    >
      <AccessPointGuide modelId={gatewayInfo.modelId} />
    </ScreenContainer>
  );
};
