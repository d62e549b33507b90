/*
 * Offers another initialisation for a gateway that is not configured, and asks for it in a bottom
 * sheet. The sheet's button starts the run, for a sub-gateway through its parent, and its link
 * leads to support instead. For a gateway the loader goes up at the start and comes down in the
 * success or the retry callback.
 */
import { useState } from 'react';
import { useSupportTab } from '../../../app/navigation/useSupportTab';
import { useHelperToast } from '../../../app/toasts';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet, useLoader } from '../../../ui';
import { useDoInitGateway } from '../../automations/information/useDoInitGateway';
import type { InformedGateway } from './useInformedGateway';

/** Gives what opens the question for another initialisation, as long as one can be tried. */
export const useRepeatInit = (gateway: InformedGateway, icon?: string) => {
  const { deviceId, type, node, info, isOnline, isOffline, isConfigured } = gateway;
  const isSubGateway = type === DeviceEnum.SUB_GATEWAY;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { genericErrorToast } = useHelperToast();
  const openSupport = useSupportTab();
  // Set when a sub-gateway has no parent id to start with. It is not reset here, so the offer
  // stays withdrawn while the component is mounted.
  const [couldNotStart, setCouldNotStart] = useState(false);

  const { startInitGateway, startInitSubGateway } = useDoInitGateway({
    maxRetries: 1,
    onGatewayInitSuccess: () => setLoader(false),
    callbackMaxRetryGateway: () => {
      setLoader(false);
      genericErrorToast();
    },
  });

  const repeatInit = () => {
    // No run starts before the gateway's information has been loaded.
    if (!info) return;
    if (!isSubGateway) {
      setLoader(true);
      startInitGateway(deviceId);
    } else if (node?.ParentId) startInitSubGateway(node.ParentId, deviceId);
    else setCouldNotStart(true);
  };

  const ask = () =>
    open({
      id: BOTTOM_SHEET_ID.REPEAT_GATEWAY_INIT,
      title: t('GATEWAY_INFO.REPEAT_INIT_TITLE'),
      content: (
        <GenericDrawer
          description={t('GATEWAY_INFO.REPEAT_INIT_DESCRIPTION')}
          buttonText={t('GATEWAY_INFO.REPEAT_INIT_BUTTON')}
          leftButtonIcon={icon}
          onButtonPress={() => {
            // The run is not awaited: the sheet closes at once, and for a gateway the loader stays
            // until a callback lowers it.
            repeatInit();
            close();
          }}
          linkText={t('GLOBAL.CONTACT_ASSISTANCE')}
          onLinkPress={() => {
            close();
            openSupport();
          }}
        />
      ),
    });

  // An offline gateway gets undefined, but an offline sub-gateway still gets the question. The
  // phone has to be online in both cases.
  return (isOnline || isSubGateway) && !isOffline && !isConfigured && !couldNotStart ? ask : undefined;
};
