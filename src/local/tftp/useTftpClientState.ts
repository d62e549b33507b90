import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  INITIAL_TFTP_STATUS,
  TFTP_ERROR_TEXTS,
  TFTP_REMOTE_PORT,
  TFTP_STATE_TEXTS,
  TftpLogLevel,
  type TftpState,
} from './tftp.types';
import { createTftpClient } from './tftpClient';

/** Starts sending a file to a device at once, and stops when the component unmounts. */
export const useTftpClientState = (
  path: string,
  host: string,
  port = TFTP_REMOTE_PORT,
  logLevel = TftpLogLevel.WARNING,
  isTestMode = false,
  onTransferEnd?: (state: TftpState) => void,
) => {
  const [status, setStatus] = useState(INITIAL_TFTP_STATUS);
  const client = useRef<ReturnType<typeof createTftpClient>>(undefined);
  const onEnd = useEffectEvent((state: TftpState) => onTransferEnd?.(state));

  useEffect(() => {
    client.current = createTftpClient({ path, host, port, logLevel, isTestMode, onChange: setStatus, onEnd });
    return client.current.close;
  }, [path, host, port, logLevel, isTestMode]);

  return {
    ...status,
    /** Sends the same file again; false if that is not possible at the moment. */
    onStartTftpUpload: () => client.current?.start() ?? false,
    getTftpErrorMessage: () => TFTP_ERROR_TEXTS[status.tftpError],
    getTftpCurrentState: () => TFTP_STATE_TEXTS[status.tftpState],
  };
};
