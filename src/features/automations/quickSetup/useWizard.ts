import { useState } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { AutomationFeaturesEnum } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import { technicianQiroKeyActions, technicianQiroKeySelectors } from '../../../local/qiroKey';
import { endTyping, useBusyOverlay, useOneAtATime } from '../../../ui';
import { useFetchDevicesState } from '../../installations/useFetchDevicesState';
import { useGetAvailableAutomationFeatures } from '../details/useGetAvailableAutomationFeatures';
import { useTellRefused } from '../parameters/settingsWrite';
import { SettingsDisclaimerType, useSettingsDisclaimerDrawer } from '../parameters/useSettingsDisclaimerDrawer';
import { usePasswordGate } from '../password/usePasswordGate';
import { isInLocalInstallation } from '../status/automationStatus.selectors';
import { useFailureDrawer } from '../useFailureDrawer';
import type { StepToRender } from './stepsToRender';
import { useQuickSetup } from './useQuickSetup';
import { useWizardExits } from './useWizardExits';

/** The state of the quick setup's wizard, and the actions that save a step and move to another. */
export const useWizard = (props: MainStackProps<MainStackScreen.QUICK_SETUP>) => {
  const { automationId, isNewInstallation } = props.route.params;
  const dispatch = useAppDispatch();
  const tellRefused = useTellRefused();
  const runAlone = useOneAtATime();
  const showFailure = useFailureDrawer('quick-setup', () => goOn());
  const stepId = useAppSelector(technicianQiroKeySelectors.getQuickSetupCurrentStepId);
  const stepIndex = useAppSelector(technicianQiroKeySelectors.getQuickSetupCurrentStepIndex);
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, automationId));
  const isReadingBoardUsers = useAppSelector(installationsSelectors.getTransmittersInfoLoader);
  const isFirstTime = !!useAppSelector(installationsSelectors.getCreatedAutomation) || !!isNewInstallation;

  const engine = useQuickSetup(automationId);
  // Counted once: the progress bar would jump if a changed setting added or removed steps.
  const [totalSteps] = useState(engine.getTotalStepsLength);
  const { hasFeature, loadingFeatures } = useGetAvailableAutomationFeatures(automationId);
  const { isLocked, hasFailed } = usePasswordGate(automationId, () => abort());
  const hasBoardUsers = hasFeature(AutomationFeaturesEnum.BOARDUSERS);
  const { finish, abort } = useWizardExits(props, { isFirstTime, hasBoardUsers, isLocked });

  // When the wizard was opened from the automation's main screen, that screen polls.
  useFetchDevicesState([automationId], isFirstTime, isLocal, 'quick-setup');
  useBusyOverlay((loadingFeatures && !hasFailed) || engine.loading || isReadingBoardUsers);
  useSettingsDisclaimerDrawer(automationId, SettingsDisclaimerType.QUICK_SETUP, !isLocked);

  const show = ({ id, index }: StepToRender) => {
    dispatch(technicianQiroKeyActions.setQuickSetupCurrentStepId(id));
    dispatch(technicianQiroKeyActions.setQuickSetupCurrentStepIndex(index));
  };

  const saveAndGoOn = async () => {
    await endTyping();
    // The next step depends on the user's choices, so it is determined before the board's settings are fetched again.
    const next = engine.checkIfStepIsLast(stepId) ? undefined : engine.getNextStepById(stepId);
    const { failure, refused } = await engine.saveEditedSettings(engine.getStepsToRenderById(stepId));

    // The busy overlay hides after a minute, so the user may have left the wizard.
    if (!props.navigation.isFocused()) return;
    if (failure) showFailure('saveEditedSettings', failure);
    else if (refused?.length) tellRefused(refused);
    else if (next) show(next);
    else finish();
  };
  const goOn = (): Promise<void> => runAlone(saveAndGoOn);

  const previous = engine.getPreviousStepById(stepId);
  const goBack = previous ? () => show(previous) : undefined;
  useWayBack(goBack);

  return {
    isFirstTime,
    isLocked,
    hasFailed,
    step: engine.getStepsToRenderById(stepId),
    stepIndex,
    totalSteps,
    /** Undefined at the first step */
    goBack,
    goOn,
    abort,
  };
};
