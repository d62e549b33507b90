/*
 * Supplies a screen with one category of an automation's settings, the preview entries made from
 * it, and the handlers for its controls. The category is looked up in the store at each render, so
 * a value changed through a handler comes back through the selector and the entries are built
 * anew. The entries for inputs and outputs also need the automation's status, which gives the
 * lights and the number of inputs.
 */
import { useCallback, useRef } from 'react';
import { Keyboard } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { AutomationFeaturesEnum, SETTING_SUBSTRING } from '../../../domain/enumerations/automations';
import type { AutomationSetting, SettingsCategory } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeyActions, technicianQiroKeySelectors } from '../../../local/qiroKey';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { isTerminalCategory, type TerminalSettingsFilter } from '../status/terminalSettings';
import { useAutomationStatus } from '../status/useAutomationStatus';
import { QuickConfigListDrawer } from './QuickConfigListDrawer';
import { inputBitmaskEntries, selectorEntries, settingsOfTerminal, terminalEntries } from './settingPreviews';

interface SettingOptions {
  deviceId: number;
  /** Only its `category` is used; the settings are read from the store. */
  settingSelected?: SettingsCategory;
  /** Limits the category to the settings of one terminal. */
  filterParams?: TerminalSettingsFilter;
}

/** The handlers are stable, so that a change re-renders only its own control. */
const useSettingChanges = (automationId: number) => {
  const dispatch = useAppDispatch();
  // The ref keeps the result of the first render, so `open` and `close` stay the same functions
  // and do not give `onPressCombo` a new identity.
  const { open, close } = useRef(useBottomSheet()).current;

  const change = useCallback(
    (settingId: number, settingValue: number) => {
      dispatch(technicianQiroKeyActions.updateSettingAutomationValue({ automationId, settingId, settingValue }));
    },
    [dispatch, automationId],
  );

  const onPressCombo = useCallback(
    (setting: AutomationSetting) => {
      Keyboard.dismiss();
      // The drawer's props carry just the automation's id and the description, so the setting
      // itself is put into the store before the sheet opens.
      dispatch(technicianQiroKeyActions.setQuickSetupDrawer(setting));
      open({
        id: BOTTOM_SHEET_ID.QUICK_CONFIG_DRAWER,
        keepMaxHeight: true,
        content: (
          <QuickConfigListDrawer
            automationId={automationId}
            paramsDescription={setting.description}
            onClosePress={close}
          />
        ),
      });
    },
    [dispatch, open, close, automationId],
  );

  // Both kinds of control report a setting's id and a number, so one handler serves them.
  return { onPressCombo, onSliderChange: change, onBitmaskChange: change };
};

/** A category of an automation's settings. Changes are only marked as edited in the store, not sent to the board. */
export const useSetting = ({ settingSelected, deviceId, filterParams }: SettingOptions) => {
  const { t } = useTranslation();
  const settings = useAppSelector((state) => technicianQiroKeySelectors.getAutomationParamsSettings(state, deviceId));
  const { inputsStatus, outputsStatus, numberOfInputs } = useAutomationStatus(deviceId);
  // Undefined if no category is selected or the store has none of that name; `items` is then
  // undefined too and there are no previews.
  const selected = settings.find(({ category }) => category === settingSelected?.category);

  // Callers must expect either list to be absent: inputs give both, outputs just the settings, bus
  // selectors just the bitmasks, and other categories neither.
  const previewOf = (category?: SettingsCategory) => {
    switch (category?.category) {
      case AutomationFeaturesEnum.INPUTS:
        return {
          previewFilteredSettings: terminalEntries(t, category, SETTING_SUBSTRING.input, inputsStatus),
          previewFilteredBitmask: inputBitmaskEntries(t, category, numberOfInputs),
        };
      case AutomationFeaturesEnum.OUTPUTS:
        return { previewFilteredSettings: terminalEntries(t, category, SETTING_SUBSTRING.output, outputsStatus) };
      case AutomationFeaturesEnum.BUS_SELECTORS:
        return { previewFilteredBitmask: selectorEntries(t, category) };
      default:
        return {};
    }
  };

  // The terminal filter narrows `items` alone; the previews still cover the whole category.
  return {
    settings,
    items:
      selected && filterParams && isTerminalCategory(selected) ? settingsOfTerminal(filterParams, selected) : selected,
    ...previewOf(selected),
    ...useSettingChanges(deviceId),
  };
};
