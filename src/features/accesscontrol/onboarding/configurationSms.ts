import { IS_IOS } from '../../../platform/phone';
import { openSmsLink } from '../../../platform/sms';

/** What tells a gateway its way to the cloud. The production cloud has no prefix, and needs no second line. */
export const smsTextOf = (apn: string, serverPrefix: string) =>
  serverPrefix ? `APN:${apn}\nSERVER:${serverPrefix}` : `APN:${apn}`;

export const getSMSDivider = () => (IS_IOS ? '&' : '?');

// Only what has a meaning in a link is escaped: an APN with one of these would arrive cut short or changed.
const escaped = (text: string) => text.replace(/[%&#+?]/g, encodeURIComponent);

export const openSmsUrl = (phoneNumber: string, text: string) =>
  openSmsLink(`sms:${phoneNumber}${getSMSDivider()}body=${escaped(text)}`);
