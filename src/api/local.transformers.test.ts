import { transformerDeviceInfo, transformerLog, transformerWifiInfo, transformerWifiScan } from './local.transformers';

test.each([
  { label: 'both `pwd` and `password`', network: { pwd: '', password: 'other' }, password: '' },
  { label: 'only `password`', network: { password: 'other' }, password: 'other' },
  { label: 'neither field', network: {}, password: undefined },
])('a Wi-Fi password is read from an answer with $label', ({ network, password }) => {
  const Response = { Station: { Connect_Station: network }, Softap: { Connect_Softap: network, Ipinfo_Softap: {} } };
  expect(transformerWifiInfo({ Response })).toEqual({ station: { password }, ap: { password } });
});

test('an answer of null is read as an empty record or list', () => {
  const transformers = [transformerDeviceInfo, transformerWifiInfo, transformerLog, transformerWifiScan];
  expect(transformers.map((transform) => transform(null))).toEqual([{}, {}, {}, []]);
});
