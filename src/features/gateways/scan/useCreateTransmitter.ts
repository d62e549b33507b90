/*
 * Turns a parsed board user label into the next screen, without sending a request itself. It
 * compares the label's family with the one asked for, then searches the automation's transmitters
 * for the remote control. A known one opens for editing, and any other label is stored field by
 * field as a new accessory. The store is written before the navigation, so the function screen
 * finds the data when it opens.
 */
import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { TransmitterQrData } from '../../../domain/boardUsers/qrLabel';
import { searchGroup } from '../../../domain/boardUsers/transmitterHelpers';
import { CodeBoardusersFromName, TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { installationsActions } from '../../../domain/installations';
import type { Transmitter } from '../../../domain/records/boardUsers';
import type { ScanPurpose } from './scan.types';

/**
 * Any type outside this list is treated as a transponder, so a further type of remote control has
 * to be added here.
 */
const REMOTE_CONTROLS: number[] = [CodeBoardusersFromName['Rolling code'], CodeBoardusersFromName['New Fixed Code']];

/** Starts adding a board user from its label, or opens the remote control if the automation already has it. */
export const useCreateTransmitter = (
  { transmitterType: askedFamily, deviceId, isNewInstallation, impersonificationUser }: ScanPurpose,
  transmitters: Transmitter[],
  onErrorCallback?: () => void,
) => {
  const navigation = useNavigation<MainStackNavigation>();
  const dispatch = useAppDispatch();
  const { open } = useHelperToast();

  return ({ code, type, typeDescription }: Required<TransmitterQrData>) => {
    const isRemoteControl = REMOTE_CONTROLS.includes(type);
    const transmitterType = isRemoteControl ? TransmitterTypeEnum.RADIO_CONTROL : TransmitterTypeEnum.TRANSPONDER;

    // Without an asked family, labels of both families are accepted.
    if (askedFamily && askedFamily !== transmitterType) {
      open({ type: 'error', title: 'CONFIGURATION_DEVICE.RADIOCONTROL_ACQUISITION.TOAST' });
      // The scanner is not re-armed: reading the label again would go back a second time.
      return navigation.goBack();
    }
    if (!deviceId) return onErrorCallback?.();

    const params = { transmitterType, isNewInstallation, deviceId, impersonificationUser };
    // Only remote controls are searched for as groups; a transponder goes straight on to the new
    // accessory below.
    const group = isRemoteControl ? searchGroup(code, type, transmitters) : undefined;
    if (group) {
      dispatch(installationsActions.setIsScannedByQr(true));
      dispatch(installationsActions.setSelectedTransmitterGroup(group));
      // `replace` takes the scanner off the stack, so going back from editing does not return to
      // it. The new accessory below uses `navigate`, which keeps the scanner underneath.
      return navigation.replace(MainStackScreen.TRANSMITTER_FUNCTION, { ...params, isEdit: true, group });
    }

    dispatch(installationsActions.setAccessoryByKey({ key: 'code', value: code }));
    dispatch(installationsActions.setAccessoryByKey({ key: 'typeDescription', value: typeDescription }));
    dispatch(installationsActions.setAccessoryByKey({ key: 'type', value: type }));
    dispatch(installationsActions.setIsScannedByQr(true));
    navigation.navigate(MainStackScreen.TRANSMITTER_FUNCTION, params);
  };
};
