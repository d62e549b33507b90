import type { DeviceModels } from '../domain/devices/modelCatalogue';
import { CategoryDevice } from '../domain/enumerations/devices';
import type {
  ConnectedAutomation,
  DeviceTreeNode,
  Installation,
  SiteDevice,
  SiteRequest,
  TransferInstallationRequest,
  TransferRequest,
} from '../domain/records/installations';
import { type ApiClient, answeredBody, type Envelope } from './answers';
import { type FullEnvelope, fieldsOf, transformerGeneric, type Wire } from './devices/generic.transformers';
import { createLocalInstallationsApi } from './localInstallations.api';
import { QIRO_INSTALLATIONS_API } from './paths';

type WireDevice = Omit<Wire<SiteDevice>, 'KeyCode' | 'ConnectedAutomations'> & {
  Keycode?: string;
  ConnectedAutomations?: Wire<ConnectedAutomation>[];
};

type WireTreeNode = Omit<DeviceTreeNode, 'KeyCode' | 'Children'> & { Keycode?: string; Children?: WireTreeNode[] };

type WireSite = Omit<Wire<Installation>, 'LocalUserId' | 'User' | 'Devices' | 'DevicesTree'> & {
  LocaluserId?: number | null;
  User?: Wire<NonNullable<Installation['user']>>;
  Devices: WireDevice[];
  DevicesTree?: WireTreeNode;
};

const SHOWN_CATEGORIES = [
  CategoryDevice.Gateway,
  CategoryDevice.SubGateway,
  CategoryDevice.Automation,
  CategoryDevice.Support,
];

const filterByCategoryId = (categoryId?: number) => SHOWN_CATEGORIES.some((shown) => shown === categoryId);

const readDevice = (device: WireDevice): SiteDevice => ({
  ...fieldsOf(
    device,
    'Id',
    'Name',
    'Description',
    'CategoryId',
    'ModelId',
    'ModelName',
    'ModelDescription',
    'ParentId',
    'RootId',
    'SiteId',
    'OwnerId',
    'FirstName',
    'LastName',
    'MappedId',
    'RegistryId',
    'RemotesMax',
    'IconName',
    'Engagements',
    'ManageDevice',
    'CreatedAt',
    'UpdatedAt',
  ),
  keyCode: device.Keycode,
  connectedAutomations: device.ConnectedAutomations?.map((automation) =>
    fieldsOf(automation, 'Id', 'ParentId', 'Name', 'BvqClassName', 'BvqItemId', 'CreatedAt', 'UpdatedAt'),
  ),
});

/** The category of the device's model decides. A device of an unknown model is shown. */
const isShownInTree = ({ ModelId }: WireTreeNode, deviceModels: DeviceModels) => {
  const categoryId = ModelId && deviceModels[ModelId]?.categoryId;
  return !categoryId || filterByCategoryId(categoryId);
};

const transformerTree = (node: WireTreeNode, deviceModels: DeviceModels): DeviceTreeNode => {
  const { Children, ...fields } = node;
  return {
    ...fields,
    KeyCode: node.Keycode,
    ...(Children && {
      Children: Children.filter((child) => isShownInTree(child, deviceModels)).map((child) =>
        transformerTree({ ...child, ParentId: node.Id }, deviceModels),
      ),
    }),
  };
};

const transformerInstallations = (body?: FullEnvelope<WireSite[]>, deviceModels: DeviceModels = {}) => ({
  success: body?.Success,
  data: (body ? body.Data : []).map(
    (site): Installation => ({
      ...fieldsOf(site, 'Id', 'Description', 'Address', 'Latitude', 'Longitude', 'Timezone', 'TechnicianId', 'UserId'),
      name: site.Name ?? '',
      localUserId: site.LocaluserId,
      user: fieldsOf(site.User, 'Id', 'Username', 'Email', 'FirstName', 'LastName', 'TechnicianCode'),
      devices: site.Devices.filter(({ CategoryId }) => filterByCategoryId(CategoryId)).map(readDevice),
      devicesTree: transformerTree(site.DevicesTree ?? ({} as WireTreeNode), deviceModels),
    }),
  ),
});

// Most changes need only the outcome. Each call still has a transformer of its own, so that it can change
// independently.
const transformerModifyInstallation = transformerGeneric;
const transformerDeleteInstallation = transformerModifyInstallation;
const transformerTransferInstallation = transformerModifyInstallation;
const transformerDeleteTransferInstallation = transformerModifyInstallation;
const transformerAssignTechnician = transformerGeneric;
const transformerAssociateContactToInstallation = transformerGeneric;

const transformerCreateNewInstallation = (body: Envelope<{ Id: number }>) => ({
  ...transformerModifyInstallation(body),
  data: body.Data?.Id,
});

const transformerGetPendingTransferInstallation = (body: Envelope<Wire<TransferRequest>[]>) => ({
  ...transformerModifyInstallation(body),
  data: (Array.isArray(body.Data) ? body.Data : []).map(
    (request): TransferRequest =>
      fieldsOf(request, 'Id', 'OwnerId', 'InvitedEmail', 'FirstName', 'LastName', 'SiteId', 'SiteName', 'Accepted'),
  ),
});

const transformerRemoveAssociateContactToInstallation = (body: Envelope) => ({
  ...transformerGeneric(body),
  data: body.Data,
});

export const createInstallationsApi = ({ client }: ApiClient) => ({
  ...createLocalInstallationsApi({ client }),

  getInstallations: (isTechnician: boolean, deviceModels?: DeviceModels) =>
    answeredBody(client.get(QIRO_INSTALLATIONS_API.GET_INSTALLATIONS_LIST(isTechnician)), (body) =>
      transformerInstallations(body, deviceModels),
    ),

  createNewInstallation: (site: SiteRequest) =>
    answeredBody(client.post(QIRO_INSTALLATIONS_API.CREATE_NEW_INSTALLATION, site), transformerCreateNewInstallation),

  modifyInstallation: (siteId: number, site: SiteRequest) =>
    answeredBody(client.put(QIRO_INSTALLATIONS_API.MODIFY_INSTALLATIONS(siteId), site), transformerModifyInstallation),

  deleteInstallation: (siteId: number) =>
    answeredBody(client.delete(QIRO_INSTALLATIONS_API.MODIFY_INSTALLATIONS(siteId)), transformerDeleteInstallation),

  transferInstallation: (transfer: TransferInstallationRequest) =>
    answeredBody(client.post(QIRO_INSTALLATIONS_API.TRANSFER, transfer), transformerTransferInstallation),

  getPendingTransferInstallation: () =>
    answeredBody(client.get(QIRO_INSTALLATIONS_API.GET_TRANSFER_SITES), transformerGetPendingTransferInstallation),

  deleteTransferInstallation: (transferId: number) =>
    answeredBody(
      client.delete(QIRO_INSTALLATIONS_API.DELETE_TRANSFER_SITE(transferId)),
      transformerDeleteTransferInstallation,
    ),

  assignTechnicianToInstallation: (siteId: number, technicianId: number) =>
    answeredBody(
      client.patch(QIRO_INSTALLATIONS_API.ASSINGN_TECHNICIAN_TO_INSTALLATION(siteId, technicianId)),
      transformerAssignTechnician,
    ),

  unassignTechnicianToInstallation: (siteId: number) =>
    answeredBody(
      client.patch(QIRO_INSTALLATIONS_API.UNASSIGN_TECHNIACIAN_TO_INSTALLATION(siteId)),
      transformerAssignTechnician,
    ),

  associateContactToInstallation: (association: { SiteId: number; LocaluserId: number }) =>
    answeredBody(
      client.post(QIRO_INSTALLATIONS_API.ASSOCIATE_CONTACT_TO_INSTALLATION, association),
      transformerAssociateContactToInstallation,
    ),

  removeAssociateContactToInstallation: (siteId: number) =>
    answeredBody(
      client.delete(QIRO_INSTALLATIONS_API.REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION(siteId)),
      transformerRemoveAssociateContactToInstallation,
    ),
});
