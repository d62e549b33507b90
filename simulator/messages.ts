export type Sms = { to: string; text: string; reply?: string };

export const createMessages = () => ({
  hasMessagingApp: true,
  /** What the messaging app was opened with, until it is sent */
  draft: undefined as Sms | undefined,
  sent: [] as Sms[],
  /** The keycodes of the gateways that were reset to their factory state and have not been online since */
  resetGateways: new Set<string>(),
});
