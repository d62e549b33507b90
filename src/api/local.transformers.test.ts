import { transformerDeviceInfo, transformerLog, transformerWifiInfo, transformerWifiScan } from './local.transformers';

test.each([
  { label: 'both names', network: { pwd: '', password: 'other' }, password: '' },
  { label: 'the long name', network: { password: 'other' }, password: 'other' },
  { label: 'neither', network: {}, password: undefined },
])('a password under $label', ({ network, password }) => {
  const Response = { Station: { Connect_Station: network }, Softap: { Connect_Softap: network, Ipinfo_Softap: {} } };
  expect(transformerWifiInfo({ Response })).toEqual({ station: { password }, ap: { password } });
});

test('an answer of null says nothing', () => {
  const transformers = [transformerDeviceInfo, transformerWifiInfo, transformerLog, transformerWifiScan];
  expect(transformers.map((transform) => transform(null))).toEqual([{}, {}, {}, []]);
});
