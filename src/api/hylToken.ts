import { md5 } from 'js-md5';
import { error } from '../platform/logger';
import { settings } from '../platform/settings';

/** The four bytes of a number, lowest first */
const numberToByteArray = (value: number) => [0, 8, 16, 24].map((shift) => (value >>> shift) & 0xff);

const convertNumberToHexString = (value: number, width: number) =>
  value.toString(16).padStart(width, '0').slice(-width).toUpperCase();

const scrambleBytesHyl = (value: number) => {
  const { keptBits, movedBits, movedTo, scrambleKey } = settings.hylToken;
  const scrambled = numberToByteArray(value).reduce(
    (bits, byte, place) => bits | ((byte & movedBits) << (8 * movedTo[place])),
    value & keptBits,
  );
  return (scrambled ^ scrambleKey) >>> 0;
};

const checksumHyl = (value: number) => {
  const sum = numberToByteArray(value).reduce((total, byte) => total + byte);
  return (~sum ^ settings.hylToken.checksumKey) & 0xff;
};

const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** Empty for an invalid serial number: the gateway then refuses the request. */
export const getHylAuthBearerToken = (keycode: string, serialNumber: string) => {
  if (serialNumber.length < 8) return '';
  const digits = /^[0-9a-f]+/i.exec(serialNumber)?.[0];
  if (!digits) {
    const message = `getHylAuthBearerToken error during parseInt ${serialNumber}`;
    error({ file: 'hyl.helpers', functionName: 'getHylAuthBearerToken', message });
    return '';
  }

  // The last eight digits are cut from the text: as a number, a long serial number would lose its low bits.
  const scrambled = scrambleBytesHyl(Number.parseInt(digits.slice(-8), 16));
  const deviceCode = convertNumberToHexString(scrambled, 8) + convertNumberToHexString(checksumHyl(scrambled), 2);
  const { username, role, issuedAt } = settings.hylToken;
  const claim = JSON.stringify({ username, role, keycode, iat: issuedAt });
  return `${toBase64(claim)}.${toBase64(md5(deviceCode + claim))}`;
};
