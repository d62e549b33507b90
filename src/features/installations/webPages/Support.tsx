/*
 * Shows the support page under a header without a back handler. The address is worked out from the
 * app's language in each render, so a change of language gives the web page another address.
 */
import { getSupportLink } from '../../../app/externalLinks';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { ScreenContainer, SimpleHeader } from '../../../ui';
import { WebPage } from './WebPage';

/** The tab with the maker's help for the app. */
export const Support = () => {
  const { t } = useTranslation();
  const language = useAppSelector(settingsSelectors.getRealAppLanguageCode);

  return (
    <ScreenContainer disableScroll header={<SimpleHeader title={t('BOTTOM_TAB_BAR.SUPPORT')} />}>
      <WebPage address={getSupportLink(language, true)} />
    </ScreenContainer>
  );
};
