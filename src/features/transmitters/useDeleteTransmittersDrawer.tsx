import { BOTTOM_SHEET_ID, useBottomSheet } from '../../ui';
import {
  DeleteInstallationAndDevices,
  type DeleteInstallationAndDevicesProps,
  DeviceToDelete,
} from '../installations/DeleteInstallationAndDevices';

type Deletion = Omit<DeleteInstallationAndDevicesProps, 'deviceType' | 'deviceId' | 'closeAction' | 'customAction'> & {
  /** Opens the result page, also after a failed deletion: that page reads the outcome from the store. */
  showResult: () => void;
};

/** Asks whether to delete board users of an automation, and deletes them. */
export const useDeleteTransmittersDrawer = (deviceId: number) => {
  const { open, close } = useBottomSheet();

  return ({ showResult, ...deletion }: Deletion) =>
    open({
      id:
        deletion.group && deletion.selectedTransmitter
          ? BOTTOM_SHEET_ID.DELETE_ITEM_OF_GROUP_TRANSMITTERS
          : BOTTOM_SHEET_ID.DELETE_INSTALLATION_AND_DEVICES,
      content: (
        <DeleteInstallationAndDevices
          {...deletion}
          deviceType={DeviceToDelete.TRANSMITTER}
          deviceId={deviceId}
          closeAction={close}
          customAction={async () => showResult()}
        />
      ),
    });
};
