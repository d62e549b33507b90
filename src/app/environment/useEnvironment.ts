import { settings } from '../../platform/settings';
import { useAppSelector } from '../storeHooks';
import { envSelectors } from '.';

/** The web addresses of the current environment, for links and messages. */
export const useEnvironment = () => {
  const { webBaseUrl, serverPrefix } = settings.clouds[useAppSelector(envSelectors.getCurrentQiroEnv)];
  return { qiroLinkBaseUrl: webBaseUrl, qiroConnectServerPrefix: serverPrefix };
};
