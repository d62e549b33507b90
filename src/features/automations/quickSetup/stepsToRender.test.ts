/*
 * Tests `renderSteps` in two ways. Small handmade files check the conditions, the overrides and
 * the numbering of steps. Then each real step file is run against the simulator's board of the
 * same name, so that a register or value which the board refuses makes the test fail.
 */
import { readSettings, writeSetting } from '../../../../simulator/boardSettings';
import { boardOfModel, MODELS } from '../../../../simulator/cloud/models';
import type { AutomationSetting } from '../../../domain/records/devices';
import { i18n } from '../../../i18n/i18n';
import type { QuickSetupStep } from './quickSetupFile';
import { quickSetupJsons } from './stepFiles';
import { renderSteps } from './stepsToRender';

beforeAll(() => i18n.changeLanguage('en'));

const combo = (id: number, value: number): AutomationSetting => ({
  id,
  name: 'own',
  value,
  controlItem: { type: 'combo', items: [1, 2, 3].map((choice) => ({ value: choice, description: '' })) },
});

const render = (steps: QuickSetupStep[], settings: AutomationSetting[]) =>
  renderSteps(i18n.t, { version: 1, date: '', steps }, settings);

// Register 12 is not among the settings, so even "!=" is not met. The condition with spaces does
// not match the pattern and counts as met, although 5 is not 0.
test.each([
  ['id(11)==5', true],
  ['id(11)==0', false],
  ['id(11)!=0', true],
  ['id(11)!=5', false],
  ['id(12)!=0', false],
  ['id(11) == 0', true],
])('with setting 11 at 5, a step with the condition %s is shown: %s', (condition_exp, isShown) => {
  const page = { type: 'sett', name_id: 'times_setup' };
  const steps = render([page, { ...page, condition_exp }, page], [combo(11, 5)]);
  // `id` keeps the position in the file while `index` counts the shown steps, so hiding the middle
  // step gives 2@1 for the last.
  expect(steps.map(({ id, index }) => `${id}@${index}`)).toEqual(isShown ? ['0@0', '1@1', '2@2'] : ['0@0', '2@1']);
});

test('a step item sets its value and choices on a copy of its setting, and is left out without a setting', () => {
  const settings = [combo(1, 1), combo(2, 2)];
  // A `def_value` of 0 counts as absent, so setting 2 stays as it is. Item 9 has no setting and
  // disappears. Setting 1 takes the value 3, which becomes its only choice although the entry
  // lists 1.
  const items = [{ id: 2, def_value: 0 }, { id: 9 }, { id: 1, def_value: 3, allowed_values: [{ value: 1 }] }];
  const [step] = render([{ type: 'sett', name_id: 'plant_setup', items }], settings);

  expect(step.items).toMatchObject([combo(2, 2), { id: 1, value: 3, controlItem: { items: [{ value: 3 }] } }]);
  expect(settings).toEqual([combo(1, 1), combo(2, 2)]);
});

/**
 * Boards without a quick setup are left out here.
 */
const files = Object.entries(quickSetupJsons).flatMap(([name, file]) => (file ? { name, file } : []));

test.each(files)('the quick setup of $name uses only settings and values that its board accepts', ({ name, file }) => {
  const board = boardOfModel(MODELS.find(({ BoardName }) => BoardName === name)?.Id ?? Number.NaN);
  const registers = readSettings(board, String).flatMap(({ Settings }) => Settings);
  const settings = registers.map(({ Id, Value }) => combo(Id, Value ?? 0));

  // `writeSetting` answers 0 when it accepts a value. The id stands in the pair so that a failure
  // names the register.
  for (const { id, def_value } of file.steps.flatMap(({ items = [] }) => items))
    expect([id, writeSetting(board, id, def_value ?? board.settings[id])]).toEqual([id, 0]);
  // The value compared in a condition must be one that the board accepts too.
  for (const { condition_exp = '' } of file.steps) {
    const [, register, value] = condition_exp.match(/^id\((\d+)\)[=!]=(\d+)$/) ?? [];
    if (condition_exp) expect(writeSetting(board, Number(register), Number(value))).toBe(0);
  }
  const steps = renderSteps(i18n.t, file, settings);
  // Finds steps without a translated title, and steps without any usable setting unless they run
  // command 1.
  expect(steps.filter(({ name_id, items, cmd_id }) => !name_id || (!items.length && cmd_id !== 1))).toEqual([]);
  // The calibration is the last step: no setting may change after it.
  expect(steps.slice(0, -1).map(({ type }) => type)).not.toContain('cmd');
});
