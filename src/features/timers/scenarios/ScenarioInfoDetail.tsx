import { StyleSheet } from 'react-native';
import { ScenariosStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonIcon,
  ButtonIconText,
  ButtonLink,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  useBottomSheet,
} from '../../../ui';
import { useBusyOverlay } from '../../automations/useBusyOverlay';
import { RemoveScenarioDrawer } from './RemoveScenarioDrawer';
import type { ScenariosStackProps } from './routes';
import { TemplateScenarioDetail } from './ScenarioDetail';
import { useScenarios } from './useScenarios';

export const ScenarioInfoDetail = ({
  navigation,
  route,
}: ScenariosStackProps<ScenariosStackScreen.SCENARIO_INFO_DETAIL>) => {
  const { scenarioId } = route.params;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { scenarioSelected, siteName, executeSelectedScenario, loaderExecuteScenario, loaderRemoveScenario } =
    useScenarios(scenarioId);
  useBusyOverlay(loaderExecuteScenario || loaderRemoveScenario);

  const askToRemove = () =>
    scenarioSelected &&
    open({
      id: BOTTOM_SHEET_ID.DELETE_SCENARIO,
      content: (
        <RemoveScenarioDrawer
          scenario={scenarioSelected}
          siteName={siteName(scenarioSelected)}
          navigation={navigation}
          closeAction={close}
        />
      ),
    });

  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooter={
        <>
          <ButtonIconText
            iconLeft="scenarios"
            onPress={executeSelectedScenario}
            style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
          >
            {t('SCENARIO_DETAIL.BUTTON')}
          </ButtonIconText>
          <ButtonLink
            darkTheme
            leftIcon="delete"
            text={t('SCENARIO_DETAIL.LINK')}
            onPress={askToRemove}
            style={styles.link}
          />
        </>
      }
    >
      <TemplateScenarioDetail scenario={scenarioSelected} siteName={siteName(scenarioSelected)} />
      <ButtonIcon
        iconName="edit"
        variant="secondary"
        backgroundColor={COLORS.WHITE}
        onPress={() => navigation.navigate(ScenariosStackScreen.EDIT_SCENARIO, { scenarioId })}
        style={styles.edit}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  edit: { position: 'absolute', top: 2 * PADDING.DEFAULT, right: 2 * PADDING.DEFAULT },
  link: { alignSelf: 'center', marginTop: PADDING.DEFAULT },
});
