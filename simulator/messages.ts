export type Sms = { to: string; text: string; reply?: string };

export const createMessages = () => ({
  hasMessagingApp: true,
  /** The message that the app has passed to the messaging app, until it is sent */
  draft: undefined as Sms | undefined,
  sent: [] as Sms[],
  /** The keycodes of gateways that were reset to factory settings and have not been online since */
  resetGateways: new Set<string>(),
});
