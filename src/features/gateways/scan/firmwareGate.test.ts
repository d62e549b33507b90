/*
 * Checks the two answers of `firmwareGate`: whether the running firmware is too old, and whether a
 * release that is new enough can be had.
 */
import { firmwareGate } from './firmwareGate';

// 1.9.4 is the lowest version that passes. '1.10.0' passes too, although it sorts before '1.9.4'
// as text.
test.each([
  { runs: '1.9.3', newest: '1.9.4', needsUpgrade: true, isAvailable: true },
  { runs: '1.9.4', newest: '1.9.3', needsUpgrade: false, isAvailable: false },
  { runs: '1.10.0', newest: '1.10.1b2', needsUpgrade: false, isAvailable: true },
  { runs: '', newest: '', needsUpgrade: false, isAvailable: false },
  { runs: undefined, newest: undefined, needsUpgrade: false, isAvailable: false },
])(
  'firmware "$runs" needs an upgrade: $needsUpgrade, and the release "$newest" is new enough: $isAvailable',
  ({ runs, newest, needsUpgrade, isAvailable }) => {
    expect(firmwareGate(runs, newest === undefined ? [] : [{ fwRelease: newest }])).toEqual({
      registryFWVerNeedUpgrade: needsUpgrade,
      fwVerDownloadedIsAvailable: isAvailable,
    });
  },
);
