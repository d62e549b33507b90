import type { RootState } from '../../../app/store';
import { useHelperToast } from '../../../app/toasts';
import type { AutomationSetting } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeySelectors } from '../../../local/qiroKey';

export const hasEdits = (state: RootState, automationId: number) =>
  technicianQiroKeySelectors.getQuickSetupSettings(state, automationId).some(({ edited }) => edited);

/**
 * The settings that the board refused in the last write, which succeeds all the same. To be called before the settings
 * are fetched again, while they still have the values that were sent.
 */
export const getRefusedSettings = (state: RootState, automationId: number): AutomationSetting[] => {
  const settings = technicianQiroKeySelectors.getQuickSetupSettings(state, automationId);
  const results = technicianQiroKeySelectors.getWriteSettingsErrorList(state) ?? [];
  return results.flatMap((result) => settings.find(({ id }) => id === result.id) ?? []);
};

export const useTellRefused = () => {
  const { t } = useTranslation();
  const { open } = useHelperToast();

  return (refused: AutomationSetting[]) => {
    const names = [...new Set(refused.map(({ description, name }) => description || name))].join(', ');
    const subtitle = t('CONFIG_AUTOMATION_PARAMS.REFUSED_SETTINGS', { names });
    open({ type: 'error', title: 'AUTOMATION_COMMANDS.ERROR', subtitle });
  };
};
