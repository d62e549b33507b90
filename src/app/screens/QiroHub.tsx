/*
 * Draws the tools tab as a heading and a grid of cards. `useTools` decides which cards there are,
 * their order and what a press does, so this component holds no rules about roles. It hands over
 * its own navigation, with which the tools open their screens.
 */
import { StyleSheet, View } from 'react-native';
import { MainHeader } from '../../features/installations/header/MainHeader';
import { useTranslation } from '../../i18n/i18n';
import { ActionCard, Grid, PADDING, ScreenContainer, Text } from '../../ui';
import type { BottomTabStackProps } from '../navigation/routeParams';
import type { BottomTabStackScreen } from '../navigation/routes';
import { useTools } from './useTools';

/** The tab with the tools. */
export const QiroHub = ({ navigation }: BottomTabStackProps<BottomTabStackScreen.QIRO_HUB>) => {
  const { t } = useTranslation();
  const tools = useTools(navigation);

  return (
    <ScreenContainer darkTheme header={<MainHeader type="qiro-hub" />}>
      <View style={styles.body}>
        <Text type="TEXT_B2" role="heading">
          {t('QIRO_HUB.TOOLS')}
        </Text>
        <Grid
          dataSource={tools}
          renderItem={({ icon, text, hasBadge, onPress }) => (
            <ActionCard iconName={icon} text={text} hasBadge={hasBadge} onCardPress={onPress} />
          )}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
