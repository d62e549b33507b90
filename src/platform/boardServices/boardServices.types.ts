import type { BVQDefines } from './BVQDefines';

type ValueOf<Table> = Table[keyof Table];

/** The maker's closed library, which speaks to automation boards through the QIRO KEY; any call may throw. */
export interface BoardServices {
  init(): Promise<void>;
  setLanguage(tag: string): void;
  setCloudEnvironment(environment: ValueOf<typeof BVQDefines.CloudEnvironment>): void;
  setUserRole(role: ValueOf<typeof BVQDefines.UserRole>): void;
  /** Takes the cloud's whole answer as text. */
  setupDataXmlDownload(answer: string): Promise<ValueOf<typeof BVQDefines.DataXmlDownloadResultType>>;
  doDataXmlDownload(): Promise<void>;
  getCurrDataXmlVersion(): string;
}
