/*
 * Offers help in one of two forms of the same card, chosen by the role flag. An installer can open
 * two pages in the web view, one from the link and one from the card itself. For others a press on
 * the card starts the call from useAssistance, and a failure ends in an error toast.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useHelperToast } from '../../../app/toasts';
import { useTranslation } from '../../../i18n/i18n';
import { InfoQiroCard, MARGIN } from '../../../ui';
import { useAssistance } from '../../support/useAssistance';

/** Help from the maker: pages for installers, a telephone call for everybody else. */
export const SupportCard = ({ isInstaller }: { isInstaller: boolean }) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();
  const { genericErrorToast } = useHelperToast();
  const { assistanceLink, helperLink, dialCall } = useAssistance();

  // This return must stay below the hooks: React needs them in the same order on each render, even
  // if isInstaller changes.
  if (!isInstaller)
    return (
      <InfoQiroCard
        title={t('HOME.SUPPORT_CARD.AMMINISTRATOR.TITLE')}
        subtitle={t('HOME.SUPPORT_CARD.AMMINISTRATOR.DESCRIPTION')}
        onCardPress={() => dialCall().catch(genericErrorToast)}
        style={styles.card}
      />
    );

  // Used twice, as the heading of the card and as the title of the web page.
  const title = t('HOME.SUPPORT_CARD.INSTALLATOR.TITLE');
  // The address carries the user's token: the page must leave nothing behind.
  const open = (link: string) => navigate(MainStackScreen.WEBVIEW, { title, link, incognito: true });

  return (
    <InfoQiroCard
      title={title}
      subtitle={t('HOME.SUPPORT_CARD.INSTALLATOR.DESCRIPTION')}
      link={t('HOME.SUPPORT_CARD.INSTALLATOR.ASSISTANCE')}
      backgroundIcon="customer-support"
      hasButton={false}
      onLinkPress={() => open(assistanceLink)}
      onCardPress={() => open(helperLink)}
      style={styles.card}
    />
  );
};

const styles = StyleSheet.create({ card: { margin: MARGIN.DEFAULT, marginTop: 0 } });
