/*
 * Checks the entries built from bitmask settings for bus selectors and inputs: their labels, their
 * order, and the on and off marks for outputs and automations. The labels are compared in English,
 * so the language is set before the tests run.
 */
import type { AutomationSetting } from '../../../domain/records/devices';
import { i18n } from '../../../i18n/i18n';
import { inputBitmaskEntries, selectorEntries } from './settingPreviews';

beforeAll(() => i18n.changeLanguage('en'));

/**
 * The three items stand for the bits 1, 2 and 4, so a value of 5 reads as on, off, on.
 */
const bitmask = (name: string, value = 0): AutomationSetting => ({
  id: 1,
  name,
  value,
  controlItem: { type: 'bitmask', items: [1, 2, 4].map((bit) => ({ value: bit, description: '' })) },
});

test('selectors are sorted by number, each before its keys, and show only their own bits', () => {
  const both = (name: string, outputs: number) => [
    bitmask(`${name}_output`, outputs),
    bitmask(`${name}_automation`, 2),
  ];
  // The last pair has no digit after "dvu4", so it gets no entry and its value 7 appears nowhere
  // in the result.
  const settings = [
    ...both('dvu4_2_bus_selector_key_2_left', 1),
    ...both('dvu4_2_bus_selector_key_2_right', 4),
    ...both('dvu4_2_bus_selector_2', 5),
    ...both('dvu4_1_bus_selector_1', 0),
    ...both('dvu4_bus_selector', 7),
  ];
  const entries = selectorEntries(i18n.t, { category: 'bus_selectors', settings });

  expect(entries.map(({ label, statusGroupOutputCmd }) => `${label}: ${statusGroupOutputCmd}`)).toEqual([
    'Selector 1: off,off,off',
    'Selector 2: on,off,on',
    'Left key, selector 2: on,off,off',
    'Right key, selector 2: off,off,on',
  ]);
  expect(entries[1].statusGroupConnectedAutomCmd).toEqual(['off', 'on', 'off']);
  // The key settings of number 2 contain the plain selector's prefix as well; a length of two
  // shows that they were left out.
  expect(entries[1].automationParamsSetting.settings).toHaveLength(2);
});

test('every input has an entry, also one without bitmasks', () => {
  const entries = inputBitmaskEntries(i18n.t, { category: 'inputs', settings: [bitmask('input_2_output', 1)] }, 2);
  expect(entries).toMatchObject([
    { label: 'Input 1', statusGroupOutputCmd: [], statusGroupConnectedAutomCmd: [] },
    { label: 'Input 2', statusGroupOutputCmd: ['on', 'off', 'off'], statusGroupConnectedAutomCmd: [] },
  ]);
});
