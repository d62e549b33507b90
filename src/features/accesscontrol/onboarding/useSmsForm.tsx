/*
 * Keeps the dial code, number and APN in local state and derives the telephone number and the SMS
 * text from them on each render, so these cannot disagree with the fields. Two more functions open
 * sheets to choose the dial code and to explain the APN.
 */
import { useState } from 'react';
import { CountrySelection } from '../../../account/choices/CountrySelection';
import { useEnvironment } from '../../../app/environment/useEnvironment';
import { phoneSignsOf } from '../../../domain/validation';
import { useBottomSheet } from '../../../ui';
import { smsTextOf } from './configurationSms';
import { ApnInfoDrawer } from './smsDrawers';

/**
 * Has no plus sign, which `phoneNumber` adds: 39 and 333 give +39333.
 */
const DEFAULT_DIAL_CODE = '39';

/** The fields that the configuration SMS is made of. */
export const useSmsForm = () => {
  const { open, close } = useBottomSheet();
  const { qiroConnectServerPrefix } = useEnvironment();
  const [dialCode, setDialCode] = useState(DEFAULT_DIAL_CODE);
  const [number, setNumber] = useState('');
  const [apn, setApn] = useState('');

  return {
    dialCode,
    number,
    apn,
    setApn,
    phoneNumber: `+${dialCode}${number}`,
    smsText: smsTextOf(apn, qiroConnectServerPrefix),

    typeNumber: (typed: string) => setNumber(phoneSignsOf(typed)),
    chooseDialCode: () =>
      open({
        keepMaxHeight: true,
        content: (
          <CountrySelection
            showDialCodes
            onElementSelected={(country) => {
              // `||` also replaces an empty dial code, not only a missing one.
              setDialCode(country?.dialCode || DEFAULT_DIAL_CODE);
              close();
            }}
          />
        ),
      }),
    explainApn: () => open({ content: <ApnInfoDrawer onButtonPress={close} /> }),
  };
};
