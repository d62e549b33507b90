/*
 * Checks which title and badge a gateway's status leads to, and that programming is allowed in
 * step with the badge. The table fixes the precedence: a running or failed update comes before
 * being offline, and being offline before the configuration state.
 */
import { CloudFwUpgradeStates } from '../../domain/enumerations/devices';
import type { DeviceStatus } from '../../domain/records/devices';
import { i18n } from '../../i18n/i18n';
import { getCanVYKACBeProgrammed, getGwStatusLabel } from './gatewayStatus';

// The expected titles are English, so the language has to be set before the first case.
beforeAll(() => i18n.changeLanguage('en'));

const MODEL = 27;
/**
 * Only state 255 has a text. State 2 therefore yields an empty title, which differs from a model
 * without any entry.
 */
const texts = { [MODEL]: [{ id: 255, name: 'unconfigured', description: 'To be configured' }] };
const { CLOUD_FW_UPGRADE_STATE_UPDATING, CLOUD_FW_UPGRADE_STATE_FAILED_TIMEOUT } = CloudFwUpgradeStates;

test.each([
  {
    label: 'being updated while offline',
    isOnline: false,
    status: { fwUpdate: CLOUD_FW_UPGRADE_STATE_UPDATING },
    title: 'FW updating...',
    badge: 'download',
  },
  {
    label: 'offline after a failed update',
    isOnline: false,
    status: { fwUpdate: CLOUD_FW_UPGRADE_STATE_FAILED_TIMEOUT },
    title: 'FW update error',
    badge: 'download',
  },
  {
    label: 'offline and not configured',
    isOnline: false,
    status: { configured: 255 },
    title: 'Device disconnected',
    badge: 'wifi-off',
  },
  {
    label: 'not configured',
    isOnline: true,
    status: { configured: 255 },
    title: 'To be configured',
    badge: 'warning-icon',
  },
  {
    label: 'in a configuration state without a text',
    isOnline: true,
    status: { configured: 2 },
    title: '',
    badge: 'wifi-protected-setup',
  },
  {
    label: 'without a configuration state',
    isOnline: true,
    status: {},
    title: '',
    badge: 'wifi-protected-setup',
  },
  {
    label: 'connected and configured',
    isOnline: true,
    status: { configured: 0 },
    title: 'Connected to QIROConnect',
    badge: 'success-icon',
  },
  {
    label: 'connected without a known status',
    isOnline: true,
    status: undefined,
    title: 'Connected to QIROConnect',
    badge: 'success-icon',
  },
])('a gateway ($label) shows "$title" and the badge "$badge"', ({ isOnline, status, title, badge }) => {
  expect(getGwStatusLabel(texts, MODEL, isOnline, status as DeviceStatus)).toMatchObject({
    title,
    iconBadge: { name: badge },
  });
  // Ties both functions together: programming is possible exactly in the rows with the success
  // badge, including the one whose status is `undefined`.
  expect(getCanVYKACBeProgrammed(isOnline, status as DeviceStatus)).toBe(badge === 'success-icon');
});

test('a gateway whose model has no texts shows "Unknown"', () => {
  // The empty object has no entry for the model, so even state 255, which has a text above, falls
  // back to "Unknown".
  expect(getGwStatusLabel({}, MODEL, true, { configured: 255 } as DeviceStatus).title).toBe('Unknown');
});
