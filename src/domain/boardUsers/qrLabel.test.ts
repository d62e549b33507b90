/*
 * Checks that the text of a QR label is split into code, type and model, and that other texts give
 * no code.
 */
import { handleQrTransmitterData } from './qrLabel';

test.each([
  {
    label: 'a remote control',
    text: '1A2B3C4D_4_VEX44DWL',
    read: { code: '00000000001A2B3C4D', type: 64, typeDescription: 'VEX44DWL' },
  },
  {
    label: 'a transponder',
    text: '5_0011223344_1_KWV01',
    read: { code: '000000000011223344', type: 5, typeDescription: 'KWV01' },
  },
  {
    label: 'a type, in hexadecimal digits, that has no code',
    text: '80_1A2B3C4D_4_VEX42MOJ',
    read: { code: undefined, type: 128, typeDescription: 'VEX42MOJ' },
  },
  { label: 'the label of a gateway', text: 'mi:15\r\nkc:A1_B2_C3', read: { typeDescription: '' } },
  { label: 'a code of something else', text: 'hello', read: {} },
])('reads $label', ({ text, read }) => {
  // `toEqual` treats an undefined property like a missing one, so `{}` matches the result for
  // "hello", whose three properties are all undefined.
  expect(handleQrTransmitterData(text, [])).toEqual(read);
});
