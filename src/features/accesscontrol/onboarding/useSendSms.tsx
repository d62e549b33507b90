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

/** A component of its own, because only the `close` that is read inside the sheet runs the sheet's `closeAction`. */
const Instructions = () => <InstallerInstructionsDrawer onButtonPress={useBottomSheet().close} />;

/** Opens the messaging app with the SMS. Whether it was sent is unknown, so returning from there counts as sent. */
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

  // A toast or a sheet keeps the callbacks that it was opened with, and the APN may have been corrected since.
  const currentText = useLatest(smsText);
  const copy = () => copyToClipboard(currentText.current);

  const explainSendingByHand = () => {
    toast.close();
    open({ content: <SeparatelySmsDrawer onCopyPress={copy} /> });
  };

  const proceed = () => {
    // The error toast stays until it is closed, and would cover the top of the sheet.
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
      // The error's text contains the link, and with it the telephone number, which must not be logged.
      error({ ...log, message: 'OpenSmsUrl error!' }, String(failure).replaceAll(phoneNumber, ''));
    } finally {
      setLoader(false);
    }
  };

  return { onNextPress, hasFailed, proceed, copy };
};
