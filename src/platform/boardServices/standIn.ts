import { BVQDefines } from './BVQDefines';
import type { BoardServices } from './boardServices.types';

/** Takes the place of the maker's library, which is not part of this project. */
export const createStandIn = (): BoardServices => {
  let offeredVersion = '';
  let version = '';

  return {
    init: async () => {},
    setLanguage: () => {},
    setCloudEnvironment: () => {},
    setUserRole: () => {},
    setupDataXmlDownload: async (answer) => {
      offeredVersion = JSON.parse(answer).Data?.Version ?? '';
      return offeredVersion ? BVQDefines.DataXmlDownloadResultType.OK : BVQDefines.DataXmlDownloadResultType.ERROR;
    },
    doDataXmlDownload: async () => {
      version = offeredVersion;
    },
    getCurrDataXmlVersion: () => version,
  };
};
