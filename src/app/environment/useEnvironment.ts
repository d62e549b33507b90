import { settings } from '../../platform/settings';
import { useAppSelector } from '../storeHooks';
import { envSelectors } from '.';

/** The addresses that screens build their links and messages from. */
export const useEnvironment = () => {
  const { webBaseUrl, serverPrefix } = settings.clouds[useAppSelector(envSelectors.getCurrentQiroEnv)];
  return { qiroLinkBaseUrl: webBaseUrl, qiroConnectServerPrefix: serverPrefix };
};
