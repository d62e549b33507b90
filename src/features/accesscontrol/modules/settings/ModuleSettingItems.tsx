/*
 * Draws the settings form of a module and keeps the user's edits apart from the values it opened
 * with. An edit passes through `changesOf`, which adds the resets of dependent settings, and is
 * merged into `changes`; `values` lays these over the opening values. Visibility and errors are
 * worked out from `values`, so one edit can show, hide or invalidate other controls. Two effects
 * report the edits and the error state to the parent.
 */
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { VykaModuleSetting } from '../../../../domain/records/accessControl';
import { useTranslation } from '../../../../i18n/i18n';
import { PADDING, Text } from '../../../../ui';
import { isMainModule } from '../moduleKinds';
import { useModuleById } from '../useModule';
import { SettingControl } from './SettingControl';
import { changesOf, inSections, isInError, isShown, type SettingValues, valuesOf } from './settingRules';

interface ModuleSettingItemsProps extends ViewProps {
  moduleId: number;
  /** The module's settings, with the current values in `default`. The values are read on the first render only. */
  settings: VykaModuleSetting[];
  /** The same settings with the defaults of the schema */
  defaultSettings: VykaModuleSetting[];
  isReadOnlyModeAutomation?: boolean;
  /** Gets the values that were changed in the form. */
  onChange: (changes: SettingValues) => void;
  onError: (hasError: boolean) => void;
}

/** A form for the settings of a module, built from the cloud's schema. */
export const ModuleSettingItems = ({
  moduleId,
  settings,
  defaultSettings,
  isReadOnlyModeAutomation = false,
  onChange,
  onError,
  style,
  ...others
}: ModuleSettingItemsProps) => {
  const { t } = useTranslation();
  const module = useModuleById(moduleId);
  // Held in state, so that new `settings` arriving while the user edits don't replace what the
  // form shows.
  const [initial] = useState(() => valuesOf(settings));
  const [changes, setChanges] = useState<SettingValues>({});
  const values = useMemo(() => ({ ...initial, ...changes }), [initial, changes]);
  const hasError = settings.some((setting) => isInError(setting, values));

  // Also runs after the first render, with an empty object, and again whenever `onChange` is a new
  // function. A parent that sets state in it must therefore pass a stable function, or the two
  // would trigger each other endlessly.
  useEffect(() => onChange(changes), [onChange, changes]);
  useEffect(() => onError(hasError), [onError, hasError]);

  // Resets are spread over earlier edits: if Sector was edited to 5 and EnProtection changes
  // afterwards, Sector returns to the schema's default.
  const control = (setting: VykaModuleSetting) => (
    <SettingControl
      key={setting.name}
      setting={setting}
      value={values[setting.name]}
      isError={isInError(setting, values)}
      disabled={isReadOnlyModeAutomation}
      onChange={(value) => setChanges((held) => ({ ...held, ...changesOf(setting.name, value, defaultSettings) }))}
    />
  );
  const shown = settings.filter((setting) => isShown(setting, values));

  return (
    <View {...others} style={[styles.form, style]}>
      {isMainModule(module) && shown.length ? (
        inSections(shown).map((section) => (
          <View key={section.title} style={[styles.list, styles.section]}>
            <Text type="TEXT_B2" role="heading">
              {t(section.title)}
            </Text>
            {section.settings.map(control)}
          </View>
        ))
      ) : (
        <View style={styles.list}>{shown.map(control)}</View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  form: { padding: PADDING.DEFAULT },
  list: { gap: PADDING.DEFAULT },
  section: { marginBottom: 30 },
});
