/*
 * Checks the access point worked out from a gateway's model and serial number. A typed code is a
 * string and leaves the factory settings in force, while a parsed label replaces both name and
 * password.
 */
import { handlerQrGateway } from '../../../domain/gateways/qrLabel';
import { getWifiInfo } from './wifiInfo';

test.each([
  { label: 'a HYL gateway', modelId: 18, serial: '0000A1B2', wifi: { ssid: 'HYL_0x0000A1B2', isOpen: true } },
  {
    label: 'another gateway with a typed code',
    modelId: 23,
    serial: '1020A1B2',
    code: 'KEYCODE',
    wifi: { ssid: 'QIRO_GWWIFI_A1B2', password: '12345678', isOpen: false },
  },
  {
    label: 'a gateway with a short serial number',
    modelId: 23,
    serial: '42',
    wifi: { ssid: 'QIRO_GWWIFI_42', password: '12345678', isOpen: false },
  },
  {
    label: 'a gateway whose label names its own network',
    modelId: 15,
    serial: '0000A1B2',
    code: handlerQrGateway('mi:15\r\nkc:A\r\nws:Own name\r\nwp:own:secret'),
    wifi: { ssid: 'Own name', password: 'own:secret', isOpen: false },
  },
])('the access point of $label is $wifi.ssid', ({ modelId, serial, code, wifi }) => {
  // Serial `1020A1B2` is cut to `A1B2`, but `42` stays whole, and a HYL gateway keeps its full
  // serial after `0x`.
  expect(getWifiInfo({ modelId, serial }, code)).toEqual(wifi);
});
