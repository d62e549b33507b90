import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { buildTransmitterCode, convertBackKeypadDigit } from '../../../domain/boardUsers/codes';
import { CodeBoardusersFromName, SLICE, TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { RadioControlButton, Transmitter } from '../../../domain/records/boardUsers';
import { functionText } from './boardFunctions';
import { isButtonComplete } from './radioButtons';

const { RADIO_CONTROL, KEYBOARD, TRANSPONDER } = TransmitterTypeEnum;

/** The lengths of the codes that users type and read */
export const CODE_INFO = { MAX_RADIOCONTROL_CHAR: 8, MAX_KEYBOARD_CHAR: 8, MAX_TRANSPONDER_CHAR: 10 } as const;

const CODE_LENGTHS: Partial<Record<TransmitterTypeEnum, number>> = {
  [RADIO_CONTROL]: CODE_INFO.MAX_RADIOCONTROL_CHAR,
  [KEYBOARD]: CODE_INFO.MAX_KEYBOARD_CHAR,
  [TRANSPONDER]: CODE_INFO.MAX_TRANSPONDER_CHAR,
};

/** The part of a stored code that users know */
const ownDigitsOf = ({ code = '', type }: Transmitter = {}) => {
  if (type === CodeBoardusersFromName.Keyboard) return convertBackKeypadDigit(code);
  return code.slice(type === CodeBoardusersFromName.Transponder ? SLICE.TRANSPONDER_TEN : SLICE.EIGHT);
};

/** The name and the code of the board user that is being added or edited, and whether it may be saved. */
export const useAccessory = (
  automationId: number,
  kind?: TransmitterTypeEnum,
  activeButtons: RadioControlButton[] = [],
  selectedButton?: RadioControlButton,
  isEdit = false,
  /** The board user that is edited, unless it is a remote control */
  transmitter?: Transmitter,
) => {
  const dispatch = useAppDispatch();
  const { accessory, isScannedByQr, radioControl } = useAppSelector(installationsSelectors.getAddAccessory);
  const group = useAppSelector(installationsSelectors.getSelectedGroup);
  const localAcquired = useAppSelector(installationsSelectors.getCreatedLocalTransmitter);
  const transmitterInfo = useAppSelector((state) => installationsSelectors.getTransmitterInfo(state, automationId));
  const transmitters = useAppSelector((state) => installationsSelectors.getTransmitters(state, automationId));

  const edited = isEdit ? (transmitter ?? group?.items.find(({ code }) => code)) : undefined;
  const [code, setCode] = useState(ownDigitsOf(edited));
  const [name, setTypedName] = useState((isEdit && transmitter?.name) || '');

  const scannedCode = isScannedByQr && kind !== KEYBOARD && ownDigitsOf(accessory);
  useEffect(
    function fillCodeIfAlreadyScanned() {
      if (scannedCode) setCode(scannedCode);
    },
    [scannedCode],
  );

  const setAccessoryData = (key: 'name' | 'typeDescription', value: string) =>
    void dispatch(installationsActions.setAccessoryByKey({ key, value }));

  const setName = (text: string) => {
    setTypedName(text);
    setAccessoryData('name', text);
  };

  const charOfCode = (kind && CODE_LENGTHS[kind]) ?? 0;
  const { type, typeDescription: model, mode = 0 } = accessory;

  const isComplete = () => {
    const hasCode = isScannedByQr || code.length === charOfCode;
    if (kind === RADIO_CONTROL) {
      // With every button switched off, a save would store nothing and still report success.
      if (!selectedButton || !activeButtons.length) return false;
      return !!model && hasCode && [selectedButton, ...activeButtons].every(isButtonComplete);
    }
    return !!name && mode > 0 && (kind === KEYBOARD ? !!code : !!model && hasCode);
  };

  return {
    data: {
      code,
      setCode,
      name,
      setName,
      model,
      group,
      types: transmitterInfo?.types,
      transmitterInfo,
      transmitters,
      radioControlInfo: radioControl.buttons,
      accessory,
      localAcquired,
    },
    helpers: {
      charOfCode,
      isFromQrCode: isScannedByQr,
      setAccessoryData,
      buttonDisabled: !isComplete(),
      fillMode: isEdit ? functionText(transmitterInfo?.controlItem, accessory.mode) : undefined,
      /** The typed code in the board's format */
      buildCodedOfSingleTransmitter: () =>
        code && type ? buildTransmitterCode(type, code.toUpperCase(), activeButtons, transmitters) : undefined,
      /** The codes of a remote control's active buttons, in the board's format */
      buildCodeaOfRadiocontrol: () =>
        kind === RADIO_CONTROL && code.length === charOfCode && type
          ? buildTransmitterCode(type, code.toUpperCase(), activeButtons, transmitters, true)
          : undefined,
    },
  };
};
