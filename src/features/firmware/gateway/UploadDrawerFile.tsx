import { useEffect, useEffectEvent } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { localAsync } from '../../../local/localLink';
import { TFTP_REMOTE_PORT, TftpLogLevel, TftpState } from '../../../local/tftp/tftp.types';
import { useTftpClientState } from '../../../local/tftp/useTftpClientState';
import { keepAwake } from '../../../platform/keepAwake';
import { firmwaresActions } from '..';
import { FwDrawerTemplate } from '../update/FwDrawerTemplate';

interface UploadDrawerFileProps {
  filename: string;
  path: string;
  onFinishTrasmission: (state: TftpState) => void;
  /** Closes the drawer, which ends the transfer. */
  onLinkPress: () => void;
}

const DEVICE_ADDRESS = '192.168.1.10';

/** Sends one file to the KEY, or to the gateway of its family. Closing the drawer ends the transfer. */
export const UploadDrawerFile = ({ filename, path, onFinishTrasmission, onLinkPress }: UploadDrawerFileProps) => {
  const dispatch = useThunkDispatch();

  const finish = (state: TftpState) => {
    // The device uses the new firmware only after a reboot.
    if (state === TftpState.TFTP_STATE_TRANSMISSION_COMPLETED)
      dispatch(localAsync.reboot({ modelId: GatewayModelID.QIROKEY_GATEWAY }));
    onFinishTrasmission(state);
  };
  const { tftpState, tftpUploadingPercentage } = useTftpClientState(
    path,
    DEVICE_ADDRESS,
    TFTP_REMOTE_PORT,
    TftpLogLevel.INFO,
    false,
    finish,
  );

  // The TFTP client does not call `finish` for a file that it cannot read.
  const fail = useEffectEvent(() => finish(TftpState.TFTP_STATE_TRANSMISSION_ERROR));
  useEffect(() => {
    if (tftpState === TftpState.TFTP_STATE_FILE_NOT_FOUND) fail();
  }, [tftpState]);

  useEffect(() => {
    const staysAwake = keepAwake.activate();
    dispatch(firmwaresActions.setFwAutomationInPrograss(true));
    return () => {
      dispatch(firmwaresActions.setFwAutomationInPrograss(false));
      staysAwake.then(keepAwake.deactivate);
    };
  }, [dispatch]);

  return <FwDrawerTemplate filename={filename} progress={tftpUploadingPercentage} onLinkPress={onLinkPress} />;
};
