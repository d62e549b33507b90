import { useCallback, useRef, useState } from 'react';
import type { SiteDevice } from '../../../../domain/records/installations';
import { endTyping, useLoader } from '../../../../ui';
import { useIsProgramming } from '../../shared/useIsProgramming';
import { useModule } from '../useModule';
import type { SettingValues } from './settingRules';

export const useModuleSettings = (device: SiteDevice, moduleId: number) => {
  const isProgramming = useIsProgramming(device);
  const { setLoader } = useLoader();
  const { module, moduleConfig, onEditSettings } = useModule({ deviceId: device.id, moduleId });
  const [hasError, onError] = useState(false);
  const form = useRef<{ values: SettingValues; changes: SettingValues }>({ values: {}, changes: {} });
  const held = (module?.config ?? {}) as SettingValues;

  const save = async (done: () => void) => {
    // Show the busy overlay before the keyboard closes, so that it blocks a second press.
    setLoader(true);
    await endTyping();
    const { values, changes } = form.current;
    // For a value that is not in the store the form shows a default. Sent unchanged, it could overwrite the real one.
    const known = Object.entries(values).filter(([name]) => name in changes || held[name] != null);
    onEditSettings(moduleId, Object.fromEntries(known), done);
  };

  return {
    settings: moduleConfig.map((setting) => ({ ...setting, default: held[setting.name] ?? setting.default })),
    defaultSettings: moduleConfig,
    onChange: useCallback((values: SettingValues, changes: SettingValues) => {
      form.current = { values, changes };
    }, []),
    onError,
    canSave: !hasError && !isProgramming,
    save,
  };
};
