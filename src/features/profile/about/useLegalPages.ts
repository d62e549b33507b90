/*
 * Joins the environment's base address with the path of each legal page, so the addresses follow
 * the environment, the language and, for the conditions alone, the kind of user.
 */
import { authSelectors } from '../../../account';
import { QIRO_CONNECT_PATHS } from '../../../api/paths';
import { useEnvironment } from '../../../app/environment/useEnvironment';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';

/** The addresses of the legal pages in the app's language. Technicians have conditions of their own. */
export const useLegalPages = () => {
  const { qiroLinkBaseUrl } = useEnvironment();
  const language = useAppSelector(settingsSelectors.getRealAppLanguageCode);
  const isTechnician = useAppSelector(authSelectors.getIsUserTechnician);

  // The object is new in each render, so an effect should depend on one of its strings instead of
  // on the whole.
  return {
    conditions: qiroLinkBaseUrl + QIRO_CONNECT_PATHS.GENERAL_CONDITIONS(isTechnician, language),
    privacy: qiroLinkBaseUrl + QIRO_CONNECT_PATHS.PRIVACY_POLICY(language),
    registeredData: qiroLinkBaseUrl + QIRO_CONNECT_PATHS.INFO_REGISTERED_DATA(language),
  };
};
