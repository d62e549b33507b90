export const TFTP_MAXPACKETSIZE = 512;
export const TFTP_REMOTE_PORT = 69;
export const TFTP_LOCAL_PORT = 7755;
/** The device erases its flash memory before it answers the write request. */
export const TFTP_WRQ_TIMEOUT = 20_000;
export const TFTP_DATA_TIMEOUT = 1000;
export const TFTP_LAST_TIMEOUT = 5000;
/** How often a datagram is sent again */
export const TFTP_MAXRETRY = 3;
/** The file that test mode compares with the sent one */
export const TEST_FILE_NAME = 'copied.bin';

export enum TftpOpCode {
  TFTP_RRQ = 1,
  TFTP_WRQ = 2,
  TFTP_DATA = 3,
  TFTP_ACK = 4,
  TFTP_ERROR = 5,
}

export enum TftpState {
  TFTP_STATE_START,
  TFTP_STATE_SOCKET_CREATED,
  TFTP_STATE_SOCKET_LISTENING,
  TFTP_STATE_FILE_NOT_FOUND,
  TFTP_STATE_FILEDATA_READ,
  TFTP_STATE_FIRST_DATAGRAM_SENT,
  TFTP_STATE_TRANSMISSION_IN_PROGRESS,
  TFTP_STATE_TRANSMISSION_COMPLETED,
  TFTP_STATE_TRANSMISSION_ERROR,
}

export const TFTP_STATE_TEXTS: Record<TftpState, string> = {
  [TftpState.TFTP_STATE_START]: 'Start hook',
  [TftpState.TFTP_STATE_SOCKET_CREATED]: 'Client UDP socket created',
  [TftpState.TFTP_STATE_SOCKET_LISTENING]: 'Client UDP socket listening',
  [TftpState.TFTP_STATE_FILE_NOT_FOUND]: 'Binary file not found',
  [TftpState.TFTP_STATE_FILEDATA_READ]: 'Binary file read',
  [TftpState.TFTP_STATE_FIRST_DATAGRAM_SENT]: 'First datagram sent',
  [TftpState.TFTP_STATE_TRANSMISSION_IN_PROGRESS]: 'Transmission in progress',
  [TftpState.TFTP_STATE_TRANSMISSION_COMPLETED]: 'Transmission completed',
  [TftpState.TFTP_STATE_TRANSMISSION_ERROR]: '',
};

export enum TftpError {
  TFTP_NO_ERROR,
  TFTP_ERROR_FILE_NOT_FOUND,
  TFTP_SEND_DATAGRAM_FAILED,
  TFTP_MAX_RETRY_REACHED,
  TFTP_TEST_MODE_ERROR,
}

export const TFTP_ERROR_TEXTS: Partial<Record<TftpError, string>> = {
  [TftpError.TFTP_NO_ERROR]: 'No error',
  [TftpError.TFTP_ERROR_FILE_NOT_FOUND]: 'File not found',
  [TftpError.TFTP_SEND_DATAGRAM_FAILED]: 'Send datagram failed',
  [TftpError.TFTP_MAX_RETRY_REACHED]: 'Max datagram retransmission reached',
};

export enum TftpLogLevel {
  ERROR,
  WARNING,
  INFO,
  DEBUG,
}

export type TftpLogEntry = { file: string; functionName?: string; message?: string; level: TftpLogLevel };

/** The state of a transfer, as its owner sees it. */
export type TftpStatus = {
  tftpState: TftpState;
  tftpError: TftpError;
  /** Changes only in steps of more than 5, so that the owner does not re-render for every block. */
  tftpUploadingPercentage: number;
  tftpUploadingInProgress: boolean;
  tftpLog: TftpLogEntry;
};

export const INITIAL_TFTP_STATUS: TftpStatus = {
  tftpState: TftpState.TFTP_STATE_START,
  tftpError: TftpError.TFTP_NO_ERROR,
  tftpUploadingPercentage: 0,
  tftpUploadingInProgress: false,
  tftpLog: { file: '', level: TftpLogLevel.ERROR },
};
