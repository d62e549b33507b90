import { useEffect, useState } from 'react';
import { chooseEnvironment } from '../../app/environment';
import { readQiroEnvFromSecureStore } from '../../app/environment/secureStoreFunctions';
import { settingsSelectors } from '../../app/settings';
import { useAppDispatch, useAppSelector } from '../../app/storeHooks';
import { useToastProvider } from '../../app/toasts';
import { changeAppLanguage } from '../../i18n/translationManager';
import { boardServices } from '../../platform/boardServices';
import { useLoader } from '../../ui';

// The library is initialised once for each run of the app, even if the page is shown again.
let boardLibrary: Promise<void> | undefined;

/**
 * Prepares the environment, the language and the board library under the busy overlay. Returns whether that is done.
 */
export const useStartUp = () => {
  const dispatch = useAppDispatch();
  const { open } = useToastProvider();
  const { setLoader } = useLoader();
  const languageCode = useAppSelector(settingsSelectors.getAppLanguageCode);
  const [isReady, setIsReady] = useState(false);

  useEffect(() => {
    if (isReady) return;
    const start = async () => {
      dispatch(chooseEnvironment[await readQiroEnvFromSecureStore()]());
      await changeAppLanguage(languageCode);
      boardLibrary ??= boardServices.init();
      await boardLibrary.catch(() => open({ type: 'error', title: 'GLOBAL.BVQLIB_INIT_ERROR' }));
      setIsReady(true);
    };
    setLoader(true);
    start();
    return () => setLoader(false);
  }, [isReady, languageCode, dispatch, open, setLoader]);

  return isReady;
};
