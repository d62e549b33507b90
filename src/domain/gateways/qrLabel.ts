/** What the label of a gateway says. */
export type GatewayQrData = {
  mi: string;
  /** The gateway's keycode */
  kc: string;
  /** Name and password of its access point */
  ws: string;
  wp: string;
  bp: string;
};

/** A keycode that was typed, or a label that was scanned */
export type GatewayCode = string | GatewayQrData;

export const keycodeOf = (code: GatewayCode) => (typeof code === 'string' ? code : code.kc);

/** Any text can be read: one that is no gateway's label leaves `mi` and `kc` empty. */
export const handlerQrGateway = (text: string): GatewayQrData => ({
  mi: '',
  kc: '',
  ws: '',
  wp: '',
  bp: '',
  // A key of two characters, a separator of any kind, the value
  ...Object.fromEntries(text.split('\r\n').map((line) => [line.slice(0, 2), line.slice(3)])),
});
