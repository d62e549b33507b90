/*
 * Leaves the link with the simulated phone as a draft, then opens its messages page.
 */
import { settings } from './settings';
import { askSimulatedPhone } from './simulatedPhone';
import type { OpenSmsLink } from './sms.types';

export const openSmsLink: OpenSmsLink = async (link) => {
  // Awaited first, so a refusal rejects before any page opens.
  await askSimulatedPhone('messages/draft', { link });
  globalThis.open(`${settings.simulatedWorld}/phone/messages`);
};
