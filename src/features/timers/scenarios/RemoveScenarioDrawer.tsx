import { useEffect, useEffectEvent } from 'react';
import type { Scenario } from '../../../domain/records/notices';
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer, useLoader } from '../../../ui';
import { useScenarios } from './useScenarios';

interface RemoveScenarioDrawerProps {
  scenario: Scenario;
  siteName: string;
  /** The navigation of the scenario's screen, which closes when the scenario is removed */
  navigation: { goBack: () => void };
  closeAction: () => void;
}

export const RemoveScenarioDrawer = ({ scenario, siteName, navigation, closeAction }: RemoveScenarioDrawerProps) => {
  const { t } = useTranslation();
  const { setLoader } = useLoader();
  const { removeSelectedScenario, scenarioRemovedOK, scenarioRemovedKO, setScenarioRemovedOK, setScenarioRemovedKO } =
    useScenarios(scenario.id);

  // Go back to the list as soon as the scenario is removed, while the list is still being fetched again.
  const leave = useEffectEvent(() => {
    if (scenarioRemovedOK) navigation.goBack();
    closeAction();
  });
  useEffect(() => {
    if (scenarioRemovedOK || scenarioRemovedKO) leave();
  }, [scenarioRemovedOK, scenarioRemovedKO]);

  const remove = async () => {
    setLoader(true);
    setScenarioRemovedOK(false);
    setScenarioRemovedKO(false);
    await removeSelectedScenario();
    setLoader(false);
  };

  return (
    <GenericDrawer
      circleIcon={{ name: 'scenarios' }}
      title={t('REMOVE_SCENARIO_DRAWER.TITLE')}
      description={t('REMOVE_SCENARIO_DRAWER.SUBTITLE', { scenarioName: scenario.name, siteName })}
      buttonText={t('REMOVE_SCENARIO_DRAWER.BUTTON')}
      leftButtonIcon="delete"
      linkText={t('REMOVE_SCENARIO_DRAWER.LINK')}
      onButtonPress={remove}
      onLinkPress={closeAction}
    />
  );
};
