import { Linking } from 'react-native';
import { authSelectors } from '../../account';
import { QIRO_CONNECT_PATHS } from '../../api/paths';
import { useEnvironment } from '../../app/environment/useEnvironment';
import { settingsSelectors } from '../../app/settings';
import { useAppSelector } from '../../app/storeHooks';
import { IS_IOS } from '../../platform/phone';
import { settings } from '../../platform/settings';

// On an iPhone only `telprompt:` asks the user before it calls.
const DIALLER = IS_IOS ? 'telprompt:' : 'tel:';

/** The maker's help page and support number. The links contain the user's token: open them only in incognito mode. */
export const useAssistance = () => {
  const { qiroLinkBaseUrl } = useEnvironment();
  const language = useAppSelector(settingsSelectors.getAppLanguageCodeFormattedBE);
  const token = useAppSelector((state) => authSelectors.getLoginData(state)?.accessToken ?? '');
  const helperLink = qiroLinkBaseUrl + QIRO_CONNECT_PATHS.APP_HELPER(language, token);

  return {
    helperLink,
    assistanceLink: helperLink,
    dialCall: () => Linking.openURL(DIALLER + settings.supportPhone),
  };
};
