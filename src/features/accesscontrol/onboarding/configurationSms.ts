import { IS_IOS } from '../../../platform/phone';
import { openSmsLink } from '../../../platform/sms';

/**
 * The text that tells a gateway how to reach the cloud. The production cloud has no prefix, and needs no SERVER line.
 */
export const smsTextOf = (apn: string, serverPrefix: string) =>
  serverPrefix ? `APN:${apn}\nSERVER:${serverPrefix}` : `APN:${apn}`;

export const getSMSDivider = () => (IS_IOS ? '&' : '?');

// Only the characters with a meaning in a link are escaped. Left as they are, they would cut or change the APN.
const escaped = (text: string) => text.replace(/[%&#+?]/g, encodeURIComponent);

export const openSmsUrl = (phoneNumber: string, text: string) =>
  openSmsLink(`sms:${phoneNumber}${getSMSDivider()}body=${escaped(text)}`);
