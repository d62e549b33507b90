import { useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { getQuickSetupFile } from '../../../domain/automations/automationModels';
import { installationsSelectors } from '../../../domain/installations';
import type { AutomationSetting } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeyActions, technicianQiroKeyAsync, technicianQiroKeySelectors } from '../../../local/qiroKey';
import type { ThunkError } from '../../../operations/returnError';
import { getRefusedSettings } from '../parameters/settingsWrite';
import { quickSetupJsons } from './stepFiles';
import { renderSteps, type StepToRender } from './stepsToRender';

const { getQuickSetupSettings } = technicianQiroKeySelectors;

/** A step is saved if there is no `failure` and `refused` is empty. */
type SaveOutcome = { failure?: ThunkError; refused?: AutomationSetting[] };

/** The steps of an automation's quick setup, and how to save one. The current step is kept in the store. */
export const useQuickSetup = (automationId: number) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const [loading, setLoading] = useState(false);
  const file = useAppSelector((state) => {
    const modelId = installationsSelectors.getDeviceById(state, automationId)?.modelId;
    return getQuickSetupFile(modelId, installationsSelectors.getDeviceModels(state), quickSetupJsons);
  });
  // Only triggers a re-render. `currentSteps` reads the store itself, because it is also called after an await.
  useAppSelector((state) => getQuickSetupSettings(state, automationId));
  const currentSteps = () => renderSteps(t, file, getQuickSetupSettings(getState(), automationId));

  useEffect(() => () => void dispatch(technicianQiroKeyActions.resetQuickSetup()), [dispatch]);

  const writeAndReadBack = async (): Promise<SaveOutcome> => {
    try {
      await dispatch(technicianQiroKeyAsync.writeAutomationSettings(automationId)).unwrap();
    } catch (failure) {
      // Fetching the settings now would replace the user's choices with the board's values.
      return { failure: failure as ThunkError };
    }
    const refused = getRefusedSettings(getState(), automationId);
    const read = await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId }));
    if (read.meta.requestStatus === 'rejected') return { refused };

    // A page also writes unchanged settings. If the board refuses a value that it already has, nothing is lost.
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
    /** For a step that is not shown, this is the first step. */
    getNextStepById: (stepId: number) => currentSteps().at((getStepsToRenderById(stepId)?.index ?? -1) + 1),
    /** Null for the first step, undefined for a step that is not shown */
    getPreviousStepById: (stepId: number) => {
      const step = getStepsToRenderById(stepId);
      return step && (currentSteps()[step.index - 1] ?? null);
    },
    checkIfStepIsLast: (stepId: number) => (currentSteps().at(-1)?.id ?? stepId) === stepId,
  };
};
