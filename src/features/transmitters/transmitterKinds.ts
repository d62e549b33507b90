import { CodeBoardusersFromName, TransmitterTypeEnum } from '../../domain/enumerations/boardUsers';
import type { Transmitter, TransmitterInfo } from '../../domain/records/boardUsers';
import { i18n } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { BoardUsers } from '../../platform/boardServices';

const { RADIO_CONTROL, KEYBOARD, TRANSPONDER } = TransmitterTypeEnum;

/** Whatever is neither a keypad code nor a transponder counts as a remote control. */
export const kindOf = (type?: number) => {
  if (type === CodeBoardusersFromName.Keyboard) return KEYBOARD;
  return type === CodeBoardusersFromName.Transponder ? TRANSPONDER : RADIO_CONTROL;
};

/** The type of a board user of this kind that is entered in the app. */
export const typeOfKind = (kind: TransmitterTypeEnum) => {
  if (kind === KEYBOARD) return CodeBoardusersFromName.Keyboard;
  return kind === TRANSPONDER ? CodeBoardusersFromName.Transponder : CodeBoardusersFromName['Rolling code'];
};

export const titleOfKind = (kind: TransmitterTypeEnum): TranslationKey => {
  if (kind === RADIO_CONTROL) return 'CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.RADIO_TITLE';
  return kind === TRANSPONDER
    ? 'CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.TRANSPONDER_TITLE'
    : 'CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.KEYBOARD_TITLE';
};

/** Whether the board user belongs to the LESTRA service. The app must not change such a board user. */
export const isLestraUser = (transmitter?: Transmitter) => BoardUsers.isLestra(transmitter?.state ?? 0);

/** The board's name for the type of a board user or, without one, of a remote control. */
export const typeLabel = (info?: TransmitterInfo, transmitter?: Transmitter, groupType?: number) => {
  const nameOf = (...types: (number | undefined)[]) => info?.types?.find(({ id }) => types.includes(id))?.name;
  return isLestraUser(transmitter)
    ? `${nameOf(transmitter?.type) ?? ''} - ${i18n.t('GLOBAL.LESTRA')}`
    : nameOf(transmitter?.type, groupType);
};
