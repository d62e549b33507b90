import { handlerQrGateway } from './qrLabel';

test.each([
  { label: 'a whole label', text: 'mi:15\r\nkc:A1B2\r\nws:HYL_1', read: { mi: '15', kc: 'A1B2', ws: 'HYL_1', wp: '' } },
  { label: 'any separator', text: 'mi=15\r\nkc A1B2', read: { mi: '15', kc: 'A1B2' } },
  { label: 'a separator in a value', text: 'wp:a:b', read: { wp: 'a:b' } },
  { label: 'lines without a carriage return as one', text: 'mi:15\nkc:A1B2', read: { mi: '15\nkc:A1B2', kc: '' } },
  { label: 'a code of something else', text: 'https://example.com', read: { mi: '', kc: '' } },
])('reads $label', ({ text, read }) => {
  expect(handlerQrGateway(text)).toMatchObject(read);
});
