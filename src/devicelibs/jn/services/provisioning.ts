import { adler32, getProvisiongPackageCertificatesValueByType } from '../codec';
import { BrokerInfoType, J6JnMessageVariant, RESOURCE_MAX_PKT_SIZE, ResourceType } from '../defines';
import type { ProvisioningPackage } from '../types';
import { chunksOf, encodeText, membersOf } from '../utils';
import type { JNRequest } from './JNRequest';

const writeResource = async (request: JNRequest, type: ResourceType, resource: Uint8Array) => {
  await request.step('sendJnResourceInitPacket', resource.length, type);
  for (const { chunk, offset } of chunksOf(resource, RESOURCE_MAX_PKT_SIZE)) {
    await request.step('sendJnResourceWritePacket', offset, chunk);
  }
  // The panel's Adler-32 starts at 0, not at the standard 1.
  await request.step('sendJnResourceEndPacket', adler32(0, resource));
};

export const writeProvisioningPackage = async (request: JNRequest, provisioning: ProvisioningPackage) => {
  for (const type of membersOf(BrokerInfoType)) {
    await request.step('sendJnBrokerInfoPacket', J6JnMessageVariant.WRITE, provisioning, type);
  }
  for (let type = ResourceType.PROVISIONING_PACKAGE_START; type <= ResourceType.PROVISIONING_PACKAGE_END; type++) {
    await writeResource(request, type, encodeText(getProvisiongPackageCertificatesValueByType(provisioning, type)));
  }
};
