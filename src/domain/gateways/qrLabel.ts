/** The data of a gateway's QR label, by the keys of the label. */
export type GatewayQrData = {
  mi: string;
  /** The gateway's keycode */
  kc: string;
  /** Name and password of its access point */
  ws: string;
  wp: string;
  bp: string;
};

/** A typed keycode or the data of a scanned label */
export type GatewayCode = string | GatewayQrData;

export const keycodeOf = (code: GatewayCode) => (typeof code === 'string' ? code : code.kc);

/** Accepts any text: one that is no gateway's label leaves `mi` and `kc` empty. */
export const handlerQrGateway = (text: string): GatewayQrData => ({
  mi: '',
  kc: '',
  ws: '',
  wp: '',
  bp: '',
  // In each line a key of two characters, any separator, and the value
  ...Object.fromEntries(text.split('\r\n').map((line) => [line.slice(0, 2), line.slice(3)])),
});
