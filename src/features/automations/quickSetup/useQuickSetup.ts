import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { getQuickSetupFile } from '../../../domain/automations/automationModels';
import { installationsSelectors } from '../../../domain/installations';
import type { AutomationSetting } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeyActions, technicianQiroKeyAsync, technicianQiroKeySelectors } from '../../../local/qiroKey';
import type { ThunkError } from '../../../operations/returnError';
import { getRefusedSettings } from '../parameters/settingsWrite';
import { useFailureDrawer } from '../useFailureDrawer';
import { quickSetupJsons } from './stepFiles';
import { renderSteps, type StepToRender } from './stepsToRender';

const { getAutomationParamsState, getQuickSetupSettings } = technicianQiroKeySelectors;

/** A step is saved when nothing failed and nothing was refused. */
type SaveOutcome = { failure?: ThunkError; refused?: AutomationSetting[] };

/** The steps of an automation's quick setup, and the saving of one. Where the wizard stands is in the store. */
export const useQuickSetup = (automationId: number) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const showFailure = useFailureDrawer('use-quick-setup');
  const [loading, setLoading] = useState(false);
  const file = useAppSelector((state) => {
    const modelId = installationsSelectors.getDeviceById(state, automationId)?.modelId;
    return getQuickSetupFile(modelId, installationsSelectors.getDeviceModels(state), quickSetupJsons);
  });
  // Only to be drawn again: the questions are also asked after a wait, and are answered from the store.
  useAppSelector((state) => getQuickSetupSettings(state, automationId));
  const currentSteps = () => renderSteps(t, file, getQuickSetupSettings(getState(), automationId));

  const showHeldError = useEffectEvent(() => {
    const { error, failedAutomationId } = getAutomationParamsState(getState());
    if (error && failedAutomationId === automationId) showFailure('useQuickSetup', error);
  });
  useEffect(() => {
    showHeldError();
    return () => void dispatch(technicianQiroKeyActions.resetQuickSetup());
  }, [dispatch]);

  const writeAndReadBack = async (): Promise<SaveOutcome> => {
    try {
      await dispatch(technicianQiroKeyAsync.writeAutomationSettings(automationId)).unwrap();
    } catch (failure) {
      // Reading back would put the board's values over the user's choices.
      return { failure: failure as ThunkError };
    }
    const refused = getRefusedSettings(getState(), automationId);
    const read = await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId }));
    if (read.meta.requestStatus === 'rejected') return { refused };

    // A page also writes what was left unchanged. That a board refuses a value which it holds anyway is no loss.
    const held = getQuickSetupSettings(getState(), automationId);
    return { refused: refused.filter(({ id, value }) => held.find((setting) => setting.id === id)?.value !== value) };
  };

  const saveEditedSettings = async (step?: StepToRender): Promise<SaveOutcome> => {
    if (!step) return {};
    dispatch(technicianQiroKeyActions.clearErrors());
    const data = step.items.flatMap(({ id, value }) => (value == null ? [] : { settingId: id, settingValue: value }));
    if (!data.length) return {};

    dispatch(technicianQiroKeyActions.updateSettingAutomationValueMassive({ automationId, data }));
    setLoading(true);
    const outcome = await writeAndReadBack();
    setLoading(false);
    return outcome;
  };

  const getStepsToRenderById = (stepId: number) => currentSteps().find(({ id }) => id === stepId);

  return {
    loading,
    saveEditedSettings,
    getTotalStepsLength: () => currentSteps().length,
    getStepsToRenderById,
    /** The first one after a step that is not shown */
    getNextStepById: (stepId: number) => currentSteps().at((getStepsToRenderById(stepId)?.index ?? -1) + 1),
    /** Null before the first step, absent for a step that is not shown */
    getPreviousStepById: (stepId: number) => {
      const step = getStepsToRenderById(stepId);
      return step && (currentSteps()[step.index - 1] ?? null);
    },
    checkIfStepIsLast: (stepId: number) => (currentSteps().at(-1)?.id ?? stepId) === stepId,
  };
};
