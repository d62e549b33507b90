import { useEffect, useEffectEvent, useState } from 'react';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { useHelperToast } from '../../../app/toasts';
import { copyToClipboard } from '../../../platform/clipboard';
import { debug, error } from '../../../platform/logger';
import { isAppComingToForeground } from '../../../platform/phone';
import { useBottomSheet, useLatest, useLoader } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { openSmsUrl } from './configurationSms';
import { InstallerInstructionsDrawer, SeparatelySmsDrawer } from './smsDrawers';

const log = { file: 'onboarding-second-step', functionName: 'onNextPress' };

/** Only a `close` that is read inside the sheet runs the sheet's close action. */
const Instructions = () => <InstallerInstructionsDrawer onButtonPress={useBottomSheet().close} />;

/** Hands the SMS to the messaging app. Nobody can tell whether it was sent: coming back from there counts as that. */
export const useSendSms = (
  { navigation, route }: VykaStackProps<VykaStackScreen.ONBOARDING_SECOND_STEP>,
  { phoneNumber, smsText }: { phoneNumber: string; smsText: string },
) => {
  const { keycode, gatewayInfo, isNewInstallation, impersonificationUser, siteId } = route.params;
  const { setLoader } = useLoader();
  const { open } = useBottomSheet();
  const toast = useHelperToast();
  const { prevAppState, currentAppState, resetAppStates } = useAppProvider();
  const [isSmsOpened, setSmsOpened] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  // A toast and a sheet keep the functions of the moment they opened; the APN may have been corrected since.
  const currentText = useLatest(smsText);
  const copy = () => copyToClipboard(currentText.current);

  const explainSendingByHand = () => {
    toast.close();
    open({ content: <SeparatelySmsDrawer onCopyPress={copy} /> });
  };

  const proceed = () => {
    // The toast of the failure stays until it is closed, and would cover the top of the sheet.
    if (hasFailed) toast.close();
    const params = { keycode, gatewayInfo, isNewInstallation, impersonificationUser, siteId };
    open({
      keepMaxHeight: true,
      content: <Instructions />,
      closeAction: () => navigation.navigate(MainStackScreen.GATEWAY_4G_CONNECTION, params),
    });
    resetAppStates();
    setSmsOpened(false);
    setFailed(false);
  };

  const onReturn = useEffectEvent(proceed);
  useEffect(() => {
    if (isSmsOpened && isAppComingToForeground(prevAppState, currentAppState)) onReturn();
  }, [isSmsOpened, prevAppState, currentAppState]);

  const onNextPress = async () => {
    setLoader(true);
    try {
      await openSmsUrl(phoneNumber, smsText);
      setSmsOpened(true);
      debug({ ...log, message: 'OpenSmsUrl done!' });
    } catch (failure) {
      toast.open({
        type: 'error',
        title: 'GLOBAL.STATUS_ERROR',
        subtitle: 'VYKA_ONBOARDING_SECOND_STEP.ERROR_TOAST_SUBTITLE',
        linkText: 'VYKA_ONBOARDING_SECOND_STEP.ERROR_TOAST_LINK',
        onLinkPress: explainSendingByHand,
      });
      setFailed(true);
      // The phone's message repeats the link, and with it the telephone number.
      error({ ...log, message: 'OpenSmsUrl error!' }, String(failure).replaceAll(phoneNumber, ''));
    } finally {
      setLoader(false);
    }
  };

  return { onNextPress, hasFailed, proceed, copy };
};
