/*
 * Measures the signal on request: until the first `ask` succeeds, the level is 0, which then means
 * that nothing has been measured.
 */
import { useState } from 'react';
import { useHelperToast } from '../../app/toasts';
import type { ThunkError } from '../../operations/returnError';
import { getWifiStrength } from '../../platform/wifiStrength';

/** The strength of the phone's Wi-Fi signal in percent, from the last measurement. */
export const useWifiSignal = () => {
  const { openErrorToast } = useHelperToast();
  const [signalLevel, setSignalLevel] = useState(0);
  const [loading, setLoading] = useState(false);

  const ask = async () => {
    setLoading(true);
    try {
      const strength = await getWifiStrength();
      // Without a result the previous level stays, as it does after a failure, which also shows a
      // toast.
      if (strength !== undefined) setSignalLevel(strength);
    } catch (failure) {
      openErrorToast((failure as ThunkError).code);
    } finally {
      setLoading(false);
    }
  };

  return { signalLevel, loading, ask };
};
