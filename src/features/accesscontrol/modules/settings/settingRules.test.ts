/*
 * Checks the rules of the settings form as plain functions, without rendering anything. The tables
 * cover which texts are valid, which settings are shown for given values, which resets follow from
 * a change, and how settings are grouped. Small builders make schema entries with just the fields
 * that a rule reads.
 */
import type { VykaModuleSetting } from '../../../../domain/records/accessControl';
import { changesOf, inSections, isInError, isShown, type SettingValues } from './settingRules';

const text = (name: string, bounds: Partial<VykaModuleSetting> = {}) => ({ name, type: 'str', ...bounds });
const number = (name: string, initial?: number) => ({ name, type: 'int', default: initial });

// With protection on, Key needs exactly 12 hexadecimal digits: '0123456789ag' has the right length
// but fails on the g. With EnProtection 0 nothing is refused, not even a missing value, although
// UseMode 1 still shows the field.
test.each<{ setting: VykaModuleSetting; others?: SettingValues; right: unknown[]; wrong: unknown[] }>([
  {
    setting: text('Key', { length: 12 }),
    others: { EnProtection: 1 },
    right: ['0123456789aF'],
    wrong: ['0123456789a', '0123456789ag', '0123456789ab\n', undefined],
  },
  { setting: text('Key', { length: 12 }), others: { EnProtection: 0, UseMode: 1 }, right: ['g', undefined], wrong: [] },
  {
    setting: text('NtpServer', { length: 64 }),
    right: ['192.168.001.255', 'pool.ntp.org', '0.de-1.a'],
    wrong: ['1.2.3.256', '1.2.3', 'localhost', 'ntp.1org', '-a.org', 'a-.org', 'a.org-', 'a..org', '', undefined],
  },
  { setting: text('Exact', { length: 2, max: 9 }), right: ['ab'], wrong: ['a', 'abc'] },
  { setting: text('Between', { min: 2, max: 3 }), right: ['ab', 'abc'], wrong: ['a', 'abcd'] },
  { setting: text('Free'), right: ['', 'anything'], wrong: [undefined] },
])('the setting $setting.name accepts $right and refuses invalid values', ({ setting, others, right, wrong }) => {
  const isWrong = (value: unknown) => isInError(setting, { ...others, [setting.name]: value as string });
  // One comparison checks both lists: a valid value that is refused would be an extra entry in the
  // result, and an invalid one that is accepted would be absent from it.
  expect([...right, ...wrong].filter(isWrong)).toEqual(wrong);
});

test.each([
  { values: { EnProtection: 0, UseMode: 0 }, shown: ['LedLevel'] },
  { values: { EnProtection: 1 }, shown: ['Key', 'Sector', 'CodeLen', 'LedLevel'] },
  { values: { EnProtection: 0, UseMode: 1 }, shown: ['Key', 'Sector', 'CodeLen', 'LedLevel'] },
])('with $values the form shows $shown', ({ values, shown }) => {
  const settings = ['Key', 'Sector', 'CodeLen', 'LedLevel', 'EnableLogSystem'].map((name) => number(name));
  // The added entry has a type outside the known ones, so it must stay hidden whatever the values
  // are.
  const all = [...settings, { name: 'Colour', type: 'rgb' }];
  expect(all.filter((setting) => isShown(setting, values)).map(({ name }) => name)).toEqual(shown);
});

test("changing a setting resets the settings that depend on it to the schema's defaults, if there are any", () => {
  const schema = [text('Key'), number('Sector', 0), number('CodeLen', 6)];
  // Key has no default in this schema and is left out of the result, while Sector's default of 0
  // must count as a default and be kept.
  expect(changesOf('EnProtection', 1, schema)).toEqual({ EnProtection: 1, Sector: 0 });
  expect(changesOf('UseMode', 0, schema)).toEqual({ UseMode: 0, CodeLen: 6 });
  expect(changesOf('Sector', 3, schema)).toEqual({ Sector: 3 });
});

test("the main module's sections have a fixed order, and their settings the order of the schema", () => {
  const sections = inSections(['Lang', 'MicLevel', 'TRing', 'SpkLevel'].map((name) => number(name)));
  // MicLevel comes before SpkLevel because the input has them so, although the section names them
  // the other way round. Lang belongs to no named section and falls into the last one.
  expect(sections.map(({ settings }) => settings.map(({ name }) => name))).toEqual([
    ['TRing'],
    [],
    ['MicLevel', 'SpkLevel'],
    [],
    ['Lang'],
  ]);
});
