import { VykaUpdateType, VykModuleType } from '../domain/enumerations/accessControl';
import { FirmwareCategory, type FwStage, FwUpdateComponent } from '../domain/enumerations/firmware';
import { makeReadable } from '../domain/readable';
import type { FwCategory, FwRelease, FwReleaseFile, FwUpdateAvailability } from '../domain/records/firmware';
import { type ApiClient, answeredAsSent, answeredBody, type Envelope } from './answers';
import { type FullEnvelope, fieldsOf, transformerGeneric, type Wire } from './devices/generic.transformers';
import { QIRO_FIRMWARES_API } from './paths';

type WireRelease = {
  version: string;
  date?: string;
  isTest?: boolean;
  releaseNotes?: Record<string, string>;
  files: FwReleaseFile[];
};

type WireAvailability = Wire<Omit<FwUpdateAvailability, 'versions'>>;

/** The updatable parts of an entry panel: the module, and which part of it. */
const PANEL_COMPONENTS: Partial<Record<string, [VykModuleType, VykaUpdateType]>> = {
  [FwUpdateComponent.VYKAC]: [VykModuleType.VYK_MODULE_TYPE_MAIN, VykaUpdateType.MAIN],
  [FwUpdateComponent.VYKACLTE]: [VykModuleType.VYK_MODULE_TYPE_MAIN, VykaUpdateType.LTE_MODULE],
  [FwUpdateComponent.VYKDY]: [VykModuleType.VYK_MODULE_TYPE_VYKDY, VykaUpdateType.MAIN],
  [FwUpdateComponent.VYKRFID]: [VykModuleType.VYK_MODULE_TYPE_VYKRFID, VykaUpdateType.MAIN],
  [FwUpdateComponent.VYKBFVS]: [VykModuleType.VYK_MODULE_TYPE_VYKBFVS, VykaUpdateType.MAIN],
};

/** Only the main module has a modem to update. */
export const vykModuleTypeToFwUpdateComponent = (moduleType: VykModuleType, isLte = false) => {
  if (moduleType === VykModuleType.VYK_MODULE_TYPE_MAIN && isLte) return FwUpdateComponent.VYKACLTE;
  return Object.values(FwUpdateComponent).find((component) => PANEL_COMPONENTS[component]?.[0] === moduleType);
};

const CATEGORY_ICONS = {
  [FirmwareCategory.GATEWAYS]: 'gateway-slave',
  [FirmwareCategory.AUTOMATIONS]: 'cancello',
  [FirmwareCategory.VIDEOENTRYSYSTEMS]: 'video-itercom',
} as const;

export const fromPathToIcon = (category: string) => CATEGORY_ICONS[category as FirmwareCategory];

const transformerRelease = ({ version, date, isTest, releaseNotes, files }: WireRelease): FwRelease => ({
  fwReleaseVersion: version,
  fwReleaseDate: date,
  fwIsTest: isTest,
  fwReleaseNote: releaseNotes,
  fwReleaseFilesData: files.map(({ headers, md5, url }) => ({ headers, md5, url })),
});

const isMap = (level: unknown): level is Record<string, unknown> =>
  typeof level === 'object' && level !== null && !Array.isArray(level);

/** Every level of the catalogue is a map; anything else counts as empty. */
const entriesOf = (level: unknown) => (isMap(level) ? Object.entries(level) : []);

const transformerFirmwaresList = ({ Success, ErrorMessage, Data }: Envelope) => {
  if (!isMap(Data)) throw new TypeError('The cloud sent no catalogue');
  return {
    success: Success,
    errorMessage: ErrorMessage,
    data: Object.entries(Data).map(
      ([name, devices]): FwCategory => ({
        name,
        devices: entriesOf(devices).map(([name, hwVersions]) => ({
          name,
          hwVersions: entriesOf(hwVersions).map(([name, releases]) => ({
            name,
            fwReleases: Array.isArray(releases) ? makeReadable(releases).map(transformerRelease) : [],
          })),
        })),
      }),
    ),
  };
};

const transformerAvailability = (availability: WireAvailability) =>
  fieldsOf(availability, 'AvailableUpdate', 'CanBeUpdated', 'AvailableFWVersion', 'DeviceFWVersion');

const transformerFwUpdateAvailablility = (
  body: FullEnvelope<WireAvailability & { Versions?: (WireAvailability & { Description?: string })[] }>,
) => {
  const data: FwUpdateAvailability = {
    ...transformerAvailability(body.Data),
    versions: (body.Data.Versions ?? []).map((version) => ({
      ...transformerAvailability(version),
      component: version.Description,
      vykaUpdateTypeMap: PANEL_COMPONENTS[version.Description ?? ''] ?? [
        VykModuleType.VYK_MODULE_TYPE_UNKNOWN,
        VykaUpdateType.UNKNOWN,
      ],
    })),
  };
  return { ...transformerGeneric(body), data };
};

const transformerStartFwUpdate = (body: Envelope<{ Status: number }>) => ({
  ...transformerGeneric(body),
  data: { status: body.Data?.Status },
});

/** The catalogue of firmware files, and the updates that the cloud carries out. */
export const createFirmwaresApi = ({ client }: ApiClient) => ({
  getFirmwares: (isTest: boolean) =>
    // The keys of the catalogue are names of products, which `makeReadable` would take for names of fields.
    answeredAsSent(client.get(QIRO_FIRMWARES_API.GET_FIRMWARES_LIST(isTest)), ({ data }) =>
      transformerFirmwaresList(data),
    ),

  getFwUpdateAvailability: (deviceId: number, stage?: FwStage) =>
    answeredBody(client.get(QIRO_FIRMWARES_API.FW_UPDATES(deviceId, stage)), transformerFwUpdateAvailablility),

  startFwUpdate: (deviceId: number, stage?: FwStage, component?: FwUpdateComponent) =>
    answeredBody(
      client.post(QIRO_FIRMWARES_API.FW_UPDATES(deviceId, stage), component && { Component: component }),
      transformerStartFwUpdate,
    ),
});
