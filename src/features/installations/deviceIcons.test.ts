/*
 * Checks which icon is picked when several facts about a device are known at once, with one table
 * row per case.
 */
import { CCRValue } from '../../domain/enumerations/icons';
import { BVQDefines } from '../../platform/boardServices';
import { staticBoardClassIcon } from './deviceIcons';

const { SHUTTER } = BVQDefines.AutomationClass;

// `known` holds positional arguments, typed from the function itself so that rows follow its
// signature. Together the rows fix a precedence: 23 with the shutter class gives `shutter`, while
// 23 with class 0 and a cloud icon gives `qiro-key`. The class therefore wins over the gateway
// model, and the model over the cloud's icon.
test.each<{ label: string; known: Parameters<typeof staticBoardClassIcon>; icon: string }>([
  { label: 'a device about which nothing is known', known: [], icon: 'question' },
  { label: 'a board class, even with a gateway model', known: [23, SHUTTER], icon: 'shutter' },
  { label: 'a gateway model, even with an icon of the cloud', known: [23, 0, CCRValue.BULB], icon: 'qiro-key' },
  { label: 'a gateway model without an icon of its own', known: [40], icon: 'gateway-general' },
  { label: 'an icon of the cloud', known: [205, 0, CCRValue.DEVICE_SHUTTER_0], icon: 'garage' },
  { label: 'an icon of the cloud that the app does not have', known: [-1, 0, 'rocket'], icon: 'question' },
  { label: 'the pocket device in the firmware catalogue', known: [-1, 0, '', 'gateways', 'QiroKey'], icon: 'qiro-key' },
  { label: 'an entry panel in the catalogue', known: [-1, 0, '', 'videoentrysystems', 'VYK8C'], icon: 'video-itercom' },
])('the icon is "$icon" for $label', ({ known, icon }) => {
  expect(staticBoardClassIcon(...known)).toBe(icon);
});
