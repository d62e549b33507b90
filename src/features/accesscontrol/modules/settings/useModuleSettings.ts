/*
 * Connects the settings form to the stored configuration of a module. It lays the stored values
 * over the schema for the form, collects the form's edits in a ref, so that typing doesn't render
 * the owner again, and on `save` sends just the values that differ from those at opening.
 */
import { useCallback, useRef, useState } from 'react';
import type { SiteDevice } from '../../../../domain/records/installations';
import { endTyping, useLoader } from '../../../../ui';
import { useChange } from '../../shared/useChange';
import { useIsProgramming } from '../../shared/useIsProgramming';
import { useModule } from '../useModule';
import type { SettingValues } from './settingRules';

export const useModuleSettings = (device: SiteDevice, moduleId: number) => {
  const isProgramming = useIsProgramming(device);
  const { setLoader } = useLoader();
  const change = useChange();
  const { module, moduleConfig, onEditSettings } = useModule({ deviceId: device.id, moduleId });
  const [hasError, onError] = useState(false);
  const edits = useRef<SettingValues>({});
  const held = (module?.config ?? {}) as SettingValues;
  // Frozen at the first render, as `held` follows the store. LedLevel edited from 3 to 5 and back
  // to 3 is not sent, even if the stored value has changed meanwhile.
  const [opened] = useState(held);

  const save = async (done: () => void) => {
    // Show the busy overlay before the keyboard closes, so that it blocks a second press.
    setLoader(true);
    await endTyping();
    // Others may have changed the other settings since the form was opened.
    const changed = Object.entries(edits.current).filter(([name, value]) => value !== opened[name]);
    // With nothing to send, an empty change still runs, and `done` is called only if it reports
    // success.
    if (changed.length) onEditSettings(moduleId, Object.fromEntries(changed), done);
    else if (await change(async () => {})) done();
  };

  return {
    settings: moduleConfig.map((setting) => ({ ...setting, default: held[setting.name] ?? setting.default })),
    defaultSettings: moduleConfig,
    onChange: useCallback((changes: SettingValues) => {
      edits.current = changes;
    }, []),
    onError,
    canSave: !hasError && !isProgramming,
    save,
  };
};
