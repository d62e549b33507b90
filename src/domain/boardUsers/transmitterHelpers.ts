import { i18n } from '../../i18n/i18n';
import { BvqItemIdEnum } from '../enumerations/automations';
import {
  CodeBoardusersFromName,
  DefaultTypedescriptionRadiocontrol,
  NEW_FIXED_CODE,
  ROLLING_CODE,
  SLICE,
  typesToGroup,
} from '../enumerations/boardUsers';
import type { Transmitter, TransmitterGroup, TransmitterGroupRequest, TransmitterInfo } from '../records/boardUsers';
import { resetLessSignificantBits } from './codes';

export const getKeyFromTransmitterTypeValue = (type: number) =>
  Object.entries(CodeBoardusersFromName).find(([, code]) => code === type)?.[0];

/** The name of a board user without a name of its own. */
export const giveNameToTransmitter = (type?: number) => {
  if (type === CodeBoardusersFromName.Keyboard) return i18n.t('NO_NAME_DEVICE.KEYBOARD');
  if (type === CodeBoardusersFromName.Transponder) return i18n.t('NO_NAME_DEVICE.TRANSPONDER');
  return i18n.t('NO_NAME_DEVICE.BUTTON');
};

const DEFAULT_MODELS: Partial<Record<number, string>> = {
  [ROLLING_CODE]: DefaultTypedescriptionRadiocontrol.ROLLING,
  [CodeBoardusersFromName.Vex]: DefaultTypedescriptionRadiocontrol.VEX,
  [CodeBoardusersFromName.Bik]: DefaultTypedescriptionRadiocontrol.BIK,
  [NEW_FIXED_CODE]: DefaultTypedescriptionRadiocontrol.QONET_NEW_FIXED,
  [CodeBoardusersFromName.Transponder]: DefaultTypedescriptionRadiocontrol.TRANSPONDER,
  [CodeBoardusersFromName.ZHW]: DefaultTypedescriptionRadiocontrol.ZHW,
  [CodeBoardusersFromName.MelvanoZHW]: DefaultTypedescriptionRadiocontrol.MELVANO_ZHW,
};

/** The model of a board user whose model is not known. */
export const giveTypedescriptionToTransmitter = (type?: number) => (type ? DEFAULT_MODELS[type] : '');

export const parseGroupTransmitter = (transmitters: Transmitter[]): TransmitterGroup | undefined => {
  for (const { code, type, groupName, typeDescription } of transmitters) {
    if (code && type)
      return {
        name: groupName ?? i18n.t('NO_NAME_DEVICE.GROUP'),
        codeBase: (type === NEW_FIXED_CODE ? resetLessSignificantBits(code) : code.toUpperCase()).slice(-16),
        items: transmitters,
        type,
        typeDescription,
      };
  }
  return undefined;
};

/** The remote control that the code belongs to, with all its buttons among the board users. */
export const searchGroup = (code: string, type: number, transmitters: Transmitter[]) => {
  if (!typesToGroup.includes(type)) return undefined;

  const remoteOf = (buttonCode = '') => {
    const ownDigits = buttonCode.toUpperCase().slice(SLICE.EIGHT);
    return type === ROLLING_CODE ? ownDigits : resetLessSignificantBits(ownDigits);
  };
  const remote = remoteOf(code);
  return parseGroupTransmitter(transmitters.filter((transmitter) => remoteOf(transmitter.code) === remote));
};

export const parseGroupTransmitterToAPI = ({
  codeBase,
  name,
  type,
  typeDescription,
}: TransmitterGroup): TransmitterGroupRequest => ({
  CodeBase: codeBase.toUpperCase(),
  GroupName: name,
  Type: type,
  TypeDescription: typeDescription,
});

/** The function that a board gives to a transmitter that it learns; 0 for a board without functions. */
export const acquisitionModeOf = (info?: TransmitterInfo) =>
  info?.controlItem?.items?.find(({ value }) => value >= 0)?.value ?? 0;

export const takeChannelOfVexAndBik = (code: string) => (Number.parseInt(code.slice(-2), 16) & 0b11) + 1;

/** The number of the button, from 1; NaN when the code holds none. */
export const takeChannel = (code = '', type = 0) =>
  type === CodeBoardusersFromName.Vex || type === CodeBoardusersFromName.Bik
    ? takeChannelOfVexAndBik(code)
    : Number(code.charAt(1)) + 1;

const AUTOMATION_LETTERS: Partial<Record<number, string>> = {
  [BvqItemIdEnum.BVQ_ITEM_ID_1]: 'A',
  [BvqItemIdEnum.BVQ_ITEM_ID_2]: 'B',
  [BvqItemIdEnum.BVQ_ITEM_ID_3]: 'C',
  [BvqItemIdEnum.BVQ_ITEM_ID_4]: 'D',
};

/** The letter by which screens name a connected automation. */
export const getConnectedAutomationsGenericName = (itemId: number) => AUTOMATION_LETTERS[itemId] ?? '';
