/** The record that an operation resolves or rejects with. The other fields come from the replies. */
export type JNResult = {
  Success?: boolean;
  ErrorCode?: number;
  ErrorMessage?: string;
  SerialNumber?: string;
  FwVersion?: string;
  VideoSensorType?: string;
  Address?: number;
  /** The code of an RFID tag */
  Code?: string;
  Mcc?: number;
  Mnc?: number;
  /** A `SimStatus`, or -1 when the panel did not report one */
  Status?: number;
  /** The internal devices that did not answer to their serial number */
  SnFailedList?: string[];
};

/** Receives whole percentages from 0 to 100. */
export type ProgressCallback = (percentage: number) => void;

export type ProvisioningPackage = {
  BrokerHost: string;
  BrokerPort: number | string;
  Username: string;
  Password: string;
  AppId: string;
  ClientId: string;
  AccountName: string;
  ClientCert: string;
  ServerCert: string;
  ClientPrivateKey: string;
};

export type Bytes = ArrayLike<number>;
