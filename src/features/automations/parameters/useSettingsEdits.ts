/*
 * Handles edits that wait in the store until they are written to the board. A save ends the
 * typing, writes, notes the refused settings, fetches the settings again and then reports the
 * outcome; leaving a category puts its edited settings back instead. Both read the store afresh
 * after waiting, because values from the last render may be out of date by then.
 */
import { useNavigation } from '@react-navigation/native';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import {
  technicianQiroKeyActions,
  technicianQiroKeyAsync,
  technicianQiroKeySelectors,
  undoEdit,
} from '../../../local/qiroKey';
import { endTyping, useBusyOverlay, useOneAtATime } from '../../../ui';
import { useFailureDrawer } from '../useFailureDrawer';
import { getRefusedSettings, hasEdits, useTellRefused } from './settingsWrite';

const { getAutomationParamsSettings, getUpdateSettingsLoader, getAutomationParamsLoader } = technicianQiroKeySelectors;

/** Saves the edited settings of all categories of an automation, or undoes those of one category. */
export const useSettingsEdits = (automationId: number) => {
  const { dispatch, getState } = useAppStore();
  const { goBack } = useNavigation();
  const { genericSuccessToast } = useHelperToast();
  const tellRefused = useTellRefused();
  const runAlone = useOneAtATime();
  // `save` is a constant declared further down, so it is wrapped in a function; naming it directly
  // here would throw.
  const showFailure = useFailureDrawer('automation-params-details', () => save());
  const isEdited = useAppSelector((state) => hasEdits(state, automationId));
  useBusyOverlay(useAppSelector((state) => getUpdateSettingsLoader(state) || getAutomationParamsLoader(state)));

  const saveEditedSettings = async () => {
    // Comes before the check for edits, since a number still being typed may become one.
    await endTyping();
    if (!hasEdits(getState(), automationId)) return goBack();

    const write = await dispatch(technicianQiroKeyAsync.writeAutomationSettings(automationId));
    if (write.meta.requestStatus === 'rejected') return showFailure('saveEditedSettings', write.payload);
    const refused = getRefusedSettings(getState(), automationId);

    const read = await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId }));
    // Refusals are told even if the fetch failed. The success toast needs both a good fetch and no
    // refusals.
    if (refused.length) tellRefused(refused);
    if (read.meta.requestStatus === 'rejected') showFailure('saveEditedSettings_2', read.payload);
    else if (!refused.length) genericSuccessToast();
  };
  const save = (): Promise<void> => runAlone(saveEditedSettings);

  const leaveAndUndo = async (shownCategory: string) => {
    // The screen is left at once; the undo goes on afterwards with the store's data.
    goBack();
    // Otherwise a number that is still being typed would become an edit after the undo.
    await endTyping();
    const categories = getAutomationParamsSettings(getState(), automationId);
    const shown = categories.find(({ category }) => category === shownCategory);
    // Stays empty if the category is not found or has no edits, and the loop below then changes
    // nothing.
    const ids = new Set(shown?.settings.filter(({ edited }) => edited).map(({ id }) => id));

    // A setting may belong to several categories, and editing it has changed it in all of them.
    for (const category of categories.filter(({ settings }) => settings.some(({ id }) => ids.has(id)))) {
      // If setting 5 is edited in the shown category and listed in another one, both categories
      // are updated. An edited setting that the shown category does not contain keeps its edit.
      const settings = category.settings.map((setting) => (ids.has(setting.id) ? undoEdit(setting) : setting));
      dispatch(technicianQiroKeyActions.updateCategorySettings({ automationId, data: { ...category, settings } }));
    }
  };

  return { isEdited, save, leaveAndUndo };
};
