import { CodeBoardusersFromName } from '../enumerations/boardUsers';
import type { Transmitter } from '../records/boardUsers';
import { buildTransmitterCode } from './codes';

/** The data of a board user's QR label. */
export type TransmitterQrData = {
  /** In the board's form; absent when the label cannot be used */
  code?: string;
  type?: number;
  typeDescription?: string;
};

/** Reads both forms of the label: `code_buttons_model`, used for remote controls, and `type_code_buttons_model`. */
export const handleQrTransmitterData = (text: string, transmitters: Transmitter[]): TransmitterQrData => {
  // Every gateway's label has the key "mi".
  if (text.includes('mi')) return { typeDescription: '' };

  const fields = text.split('_');
  const hasType = fields.length !== 3;
  const type = hasType ? Number.parseInt(fields[0], 16) : CodeBoardusersFromName['Rolling code'];
  const [code, , typeDescription] = hasType ? fields.slice(1) : fields;
  return {
    code: code && buildTransmitterCode(type, code, undefined, transmitters),
    type: type || undefined,
    typeDescription,
  };
};
