import {
  BrokerInfoType,
  J6JnMessageId,
  J6JnMessageVariant,
  type ModularBusDevType,
  ResourceType,
  type SimStatus,
} from '../defines';
import type { Bytes, ProvisioningPackage } from '../types';
import { concatBytes, encodeText, toBytesInt16, toBytesInt32 } from '../utils';
import { calculateCheckSum } from './checksums';

/** A two-byte id and the length byte */
export const JN_HEADER_SIZE = 3;
const MAX_DATA_SIZE = 0xff;

export const addJnCmdVariantMask = (id: J6JnMessageId, variant: J6JnMessageVariant) => (variant | id) & 0xffff;

const createJnPacket = (idField: number, ...fields: Bytes[]) => {
  const length = fields.reduce((sum, field) => sum + field.length, 0);
  // The length byte would overflow: the panel would store a truncated text and report success.
  if (length > MAX_DATA_SIZE) throw new Error('The data do not fit into one packet');
  return concatBytes(toBytesInt16(idField), [length], ...fields);
};

const zeroTerminated = (text: string) => encodeText(`${text}\0`);

export const createJnFirmwareUpdateStartPacket = (fileSize: number) =>
  createJnPacket(J6JnMessageId.FIRMWARE_UPDATE_START, toBytesInt32(fileSize));

export const createJnFirmwareUpdateDataPacket = (chunk: Bytes, offset: number) =>
  createJnPacket(J6JnMessageId.FIRMWARE_UPDATE_DATA, toBytesInt32(offset), [calculateCheckSum(chunk)], chunk);

export const createJnFirmwareUpdateRebootPacket = () => createJnPacket(J6JnMessageId.FIRMWARE_UPDATE_REBOOT);

export const createJnExtFlashPacket = (data: Bytes, offset: number) =>
  createJnPacket(J6JnMessageId.EXT_FLASH, toBytesInt32(offset), data);

export const createJnModularBusPacket = (moduleType: ModularBusDevType, innerPacket: Bytes) =>
  createJnPacket(J6JnMessageId.MODULAR_BUS_MSG, [moduleType], innerPacket);

export const createJnPillCrcPacket = (totalSize: number, crc: number) =>
  createJnPacket(J6JnMessageId.PILL_CRC, toBytesInt32(totalSize), toBytesInt16(crc));

export const createJnMccMncPacket = (variant: J6JnMessageVariant) =>
  createJnPacket(addJnCmdVariantMask(J6JnMessageId.MCC_MNC, variant));

export const createJnApnPacket = (variant: J6JnMessageVariant, apn: string) =>
  createJnPacket(addJnCmdVariantMask(J6JnMessageId.APN, variant), zeroTerminated(apn));

export const createJnSimPinPacket = (variant: J6JnMessageVariant, status: SimStatus, pin: string) => {
  const fields = variant === J6JnMessageVariant.WRITE ? [[status], zeroTerminated(pin)] : [];
  return createJnPacket(addJnCmdVariantMask(J6JnMessageId.SIM_PIN, variant), ...fields);
};

export const getProvisiongPackageBrokerInfoValueByType = (
  provisioning: ProvisioningPackage,
  type: BrokerInfoType,
): string | number | undefined =>
  ({
    [BrokerInfoType.HOST]: provisioning.BrokerHost,
    [BrokerInfoType.PORT]: provisioning.BrokerPort,
    [BrokerInfoType.USERNAME]: provisioning.Username,
    [BrokerInfoType.PASSWORD]: provisioning.Password,
    [BrokerInfoType.APP_ID]: provisioning.AppId,
    [BrokerInfoType.CLIENT_ID]: provisioning.ClientId,
    [BrokerInfoType.ACCOUNT_NAME]: provisioning.AccountName,
  })[type];

export const getProvisiongPackageCertificatesValueByType = (provisioning: ProvisioningPackage, type: ResourceType) => {
  const resources: Partial<Record<ResourceType, string>> = {
    [ResourceType.CLIENT_CERT]: provisioning.ClientCert,
    [ResourceType.SERVER_CERT]: provisioning.ServerCert,
    [ResourceType.CLIENT_PRIVATE_KEY]: provisioning.ClientPrivateKey,
  };
  return resources[type] ?? '';
};

export const createJnBrokerInfoPacket = (
  variant: J6JnMessageVariant,
  provisioning: ProvisioningPackage,
  type: BrokerInfoType,
) => {
  const value = String(getProvisiongPackageBrokerInfoValueByType(provisioning, type) ?? '');
  return createJnPacket(addJnCmdVariantMask(J6JnMessageId.BROKER_INFO, variant), [type], zeroTerminated(value));
};

export const createJnResourcePacket = (
  variant: J6JnMessageVariant,
  sizeOrOffset: number,
  type = ResourceType.FIRST,
  language = 0,
  voiceId = 0,
  data: Bytes = [],
) => {
  const idField = addJnCmdVariantMask(J6JnMessageId.RESOURCE, variant);
  if (variant === J6JnMessageVariant.WRITE) return createJnPacket(idField, toBytesInt32(sizeOrOffset), data);
  if (variant !== J6JnMessageVariant.INIT) return Uint8Array.from(toBytesInt16(idField));
  const voice = type === ResourceType.AUDIO ? [language, voiceId] : [];
  return createJnPacket(idField, toBytesInt32(sizeOrOffset), [type], voice);
};

export const createJnResourceInitPacket = (size: number, type: ResourceType, language: number, voiceId: number) =>
  createJnResourcePacket(J6JnMessageVariant.INIT, size, type, language, voiceId);

export const createJnResourceWritePacket = (offset: number, data: Bytes) =>
  createJnResourcePacket(J6JnMessageVariant.WRITE, offset, undefined, undefined, undefined, data);

export const createJnResourceEndPacket = (checksum: number) =>
  createJnPacket(addJnCmdVariantMask(J6JnMessageId.RESOURCE_END, J6JnMessageVariant.WRITE), toBytesInt32(checksum));
