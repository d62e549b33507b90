/*
 * Shows one scenario and offers to run, edit or remove it. The route carries only the id, and
 * `useScenarios` finds the scenario in the store. Running starts at once, whereas removing goes
 * through a drawer that gets this screen's navigation so that it can leave it.
 */
import { StyleSheet } from 'react-native';
import { ScenariosStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonIcon,
  ButtonIconText,
  COLORS,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  useBottomSheet,
  useBusyOverlay,
} from '../../../ui';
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
  // Both loader flags come from the store. The drawer has a `useScenarios` of its own, yet a
  // removal started there still raises the overlay of this screen.
  const { scenarioSelected, siteName, executeSelectedScenario, loaderExecuteScenario, loaderRemoveScenario } =
    useScenarios(scenarioId);
  useBusyOverlay(loaderExecuteScenario || loaderRemoveScenario);

  // Without a stored scenario the press does nothing, as the drawer needs its id and name.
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
        <ButtonFooter link={{ text: t('SCENARIO_DETAIL.LINK'), leftIcon: 'delete', onPress: askToRemove }}>
          <ButtonIconText iconLeft="scenarios" onPress={executeSelectedScenario}>
            {t('SCENARIO_DETAIL.BUTTON')}
          </ButtonIconText>
        </ButtonFooter>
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

/**
 * Lies over the card. One `PADDING.DEFAULT` matches the padding of the frame around the card, and
 * the second sets the button in from the card's corner.
 */
const styles = StyleSheet.create({
  edit: { position: 'absolute', top: 2 * PADDING.DEFAULT, right: 2 * PADDING.DEFAULT },
});
