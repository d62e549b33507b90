import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { Grid, IconTextCard, InfoQiroCard, TitledSection } from '../../../ui';
import { useAssistance } from '../../support/useAssistance';
import type { AutomationSetupSection } from './setupCards';

const HelpCard = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();
  const { helperLink } = useAssistance();

  const openHelp = () =>
    navigate(MainStackScreen.WEBVIEW, {
      title: t('HOME.SUPPORT_CARD.INSTALLATOR.TITLE'),
      link: helperLink,
      // The link contains the user's token.
      incognito: true,
    });

  return (
    <InfoQiroCard
      title={t('AUTOMATION_SETUP_AND_CONFIG.INFOCARD.TITLE')}
      subtitle={t('AUTOMATION_SETUP_AND_CONFIG.INFOCARD.SUBTITLE')}
      onCardPress={openHelp}
    />
  );
};

/** The cards of an automation's screen. */
export const SetupSections = ({ sections }: { sections: AutomationSetupSection[] }) => {
  const isOnKey = useAppSelector(settingsSelectors.isLocalConnection);

  return (
    <View style={styles.sections}>
      {sections.map(({ title, data }) => (
        <TitledSection key={title} title={title}>
          <Grid
            dataSource={data}
            renderItem={({ iconName, text, disabled, onPress }) => (
              <IconTextCard iconName={iconName} text={text} disabled={disabled} onCardPress={onPress} />
            )}
          />
        </TitledSection>
      ))}
      {!isOnKey && <HelpCard />}
    </View>
  );
};

const styles = StyleSheet.create({ sections: { gap: 24 } });
