/*
 * Asks for confirmation in a bottom sheet and, once confirmed, runs the deletion that fits the
 * device type. `confirm` sets the order: loader on, sheet closed, deletion, result page, loader
 * off. The component shows no outcome itself; a rejected deletion of a board user is logged, so
 * that the result page can still open. Title and deletion are derived from the same props by
 * separate functions, so a new kind of deletion has to be added to both.
 */
import { memo } from 'react';
import { type ScrollViewProps, StyleSheet } from 'react-native';
import { useAppDispatch } from '../../app/storeHooks';
import { BOARD_USER_CHANGE_SECONDS, TransmitterTypeEnum } from '../../domain/enumerations/boardUsers';
import { installationsActions } from '../../domain/installations';
import type { Transmitter, TransmitterGroup } from '../../domain/records/boardUsers';
import { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { error } from '../../platform/logger';
import { ButtonLink, ButtonText, COLORS, DrawerScroll, Icon, PADDING, Text, useLoader } from '../../ui';
import { useDeviceDelete } from './useDeviceDelete';

export const DeviceToDelete = {
  INSTALLATION: 'installation',
  GATEWAY: 'gateway',
  SUB_GATEWAY: 'subgateway',
  AUTOMATION: 'automation',
  TRANSMITTER: 'transmitter',
  VIRTUAL_AUTOMATION: 'virtualAutomation',
} as const;

/**
 * The union of the strings above, under the same name as the object. A new entry there widens this
 * type, and `TITLES` then fails to compile until it has a title for it.
 */
export type DeviceToDelete = (typeof DeviceToDelete)[keyof typeof DeviceToDelete];

/**
 * Props not named here are passed on to the scroll view.
 */
export interface DeleteInstallationAndDevicesProps extends ScrollViewProps {
  deviceType: DeviceToDelete;
  /** The installation or device to delete; for board users, their automation */
  deviceId: number;
  /**
   * Runs on cancelling, and on confirming before the deletion starts.
   */
  closeAction: () => void;
  /** Opens the result page, also after a failed deletion: that page reads the outcome from the store. */
  customAction: () => Promise<unknown>;
  additionalInfo?: string;
  // The board users to delete: `selectedTransmitter`, else those of `group`, else all
  selectedTransmitter?: Transmitter;
  /** The kind of board user that the title names */
  transmitterType?: TransmitterTypeEnum;
  group?: TransmitterGroup;
  enableDeleteAllTransmitters?: boolean;
}

/**
 * Partial, so a kind without an entry gives no label, and the title is then translated without
 * one.
 */
const LABELS: Partial<Record<TransmitterTypeEnum, TranslationKey>> = {
  [TransmitterTypeEnum.KEYBOARD]: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.KEYBOARD_TITLE',
  [TransmitterTypeEnum.RADIO_CONTROL]: 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_BUTTON',
  [TransmitterTypeEnum.TRANSPONDER]: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.TRANSPONDER_TITLE',
};

const TITLES: Record<DeviceToDelete, TranslationKey> = {
  [DeviceToDelete.INSTALLATION]: 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_INSTALLATION',
  [DeviceToDelete.GATEWAY]: 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_GATEWAY',
  [DeviceToDelete.SUB_GATEWAY]: 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_GATEWAY',
  [DeviceToDelete.AUTOMATION]: 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_AUTOMATION',
  [DeviceToDelete.VIRTUAL_AUTOMATION]: 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_AUTOMATION',
  [DeviceToDelete.TRANSMITTER]: 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_TRANSMITTER',
};

const titleOf = ({
  deviceType,
  selectedTransmitter,
  group,
  enableDeleteAllTransmitters,
}: DeleteInstallationAndDevicesProps): TranslationKey => {
  if (deviceType === DeviceToDelete.TRANSMITTER && enableDeleteAllTransmitters)
    return 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_ALL_TRANSMITTERS';
  // Example: a remote control's group alone gives the group title. The same group together with
  // one selected button falls through to `TITLES` and gives the title for a single transmitter.
  if (group && !selectedTransmitter) return 'DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_GROUP';
  return TITLES[deviceType];
};

const LOG = { file: 'delete-installation-and-devices', functionName: 'onButtonDeletePress' };

/** Only `deleteTransmitter` rejects when it fails; the other deletions just leave their error in the store. */
const logFailure = async (name: string, deletion: Promise<void>) => {
  // A rejection stops here. If it reached `confirm`, the result page would be skipped.
  try {
    await deletion;
  } catch (failure) {
    error({ ...LOG, message: `Error on ${name}!` }, failure);
  }
};

/** Asks in the bottom sheet whether to delete, and deletes. */
export const DeleteInstallationAndDevices = memo((props: DeleteInstallationAndDevicesProps) => {
  const {
    deviceType,
    deviceId,
    closeAction,
    customAction,
    additionalInfo,
    selectedTransmitter,
    transmitterType,
    group,
    enableDeleteAllTransmitters,
    ...others
  } = props;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { setLoader } = useLoader();
  // The hook receives the id here, which is why `deleteInstallation` and `deleteDevice` are called
  // without one.
  const deletions = useDeviceDelete(deviceId);
  const label = transmitterType && LABELS[transmitterType];

  // Goes from the narrowest choice to the widest. If button 1 is passed along with its group, only
  // button 1 is deleted and the rest of the group stays. With none of the three props set, nothing
  // is deleted and the promise still resolves.
  const deleteTransmitters = async () => {
    if (selectedTransmitter) await logFailure('deleteTransmitter', deletions.deleteTransmitter(selectedTransmitter));
    else if (group) await logFailure('deleteTransmitterGroup', deletions.deleteTransmitterGroup(group));
    else if (enableDeleteAllTransmitters)
      await logFailure('deleteAllTransmitters', deletions.deleteAllTransmitters(deviceId, true));
  };

  // Installations and board users return early, so what follows applies to gateways, sub-gateways
  // and both kinds of automation.
  const deleteIt = () => {
    if (deviceType === DeviceToDelete.INSTALLATION) return deletions.deleteInstallation();
    if (deviceType === DeviceToDelete.TRANSMITTER) return deleteTransmitters();
    // The device's screens stay mounted below the result page; in read-only mode they cannot change it.
    dispatch(installationsActions.setReadOnlyMode(true));
    return deletions.deleteDevice();
  };

  const confirm = async () => {
    // Only deletions of board users give the loader a time of their own.
    setLoader(true, deviceType === DeviceToDelete.TRANSMITTER ? BOARD_USER_CHANGE_SECONDS : undefined);
    try {
      // The sheet may unmount from here on. The remaining steps still run, because they use the
      // values of this closure and no state of the component.
      closeAction();
      await deleteIt();
      // Awaited, so that the loader covers the change to the result page and not just the
      // deletion.
      await customAction();
    } catch (failure) {
      error(LOG, failure);
    } finally {
      // In `finally`, so that the loader also goes away if the deletion or the result page throws.
      setLoader(false);
    }
  };

  return (
    <DrawerScroll contentContainerStyle={styles.body} {...others}>
      <Icon
        name="warning-icon"
        size="statusBig"
        color="white"
        backgroundColor={COLORS.YELLOW_NORMAL}
        style={styles.icon}
      />
      <Text type="TEXT_H4" role="heading" customStyle={styles.text}>
        {t(titleOf(props), { transmitterType: label && t(label) })}
      </Text>
      <Text customStyle={[styles.text, styles.description]}>
        {t('DELETE_INSTALLATION_AND_DEVICE_DRAWER.DESCRIPTION')}
      </Text>
      {!!additionalInfo && <Text customStyle={[styles.text, styles.info]}>{additionalInfo}</Text>}
      <ButtonText onPress={confirm}>{t('GLOBAL.DELETE')}</ButtonText>
      <ButtonLink
        variant="secondary"
        text={t('DELETE_INSTALLATION_AND_DEVICE_DRAWER.LINK')}
        onPress={closeAction}
        style={styles.link}
      />
    </DrawerScroll>
  );
});
// The component is an arrow function inside `memo` and has no name of its own for React's tools to
// show.
DeleteInstallationAndDevices.displayName = 'DeleteInstallation';

/**
 * React Native adds adjoining margins and does not collapse them: 30 below the description and -16
 * above the info leave a gap of 14.
 */
const styles = StyleSheet.create({
  body: { paddingHorizontal: PADDING.DEFAULT },
  icon: { alignSelf: 'center', width: 70, height: 70, marginTop: 15, marginBottom: 26 },
  text: { textAlign: 'center' },
  description: { marginTop: 8, marginBottom: 30 },
  // Offsets part of the description's margin
  info: { marginTop: -16, marginBottom: 30 },
  link: { alignSelf: 'center', marginTop: 16 },
});
