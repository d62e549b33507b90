import { acceptTransfer } from '../../simulator/cloud/sites';
import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import type { DeviceTreeNode } from '../domain/records/installations';
import { createInstallationsApi } from './installations.api';

let cloud: TestCloud;
let api: ReturnType<typeof createInstallationsApi>;
const signIn = async (username: string) => {
  cloud = await startTestCloud({ username });
  api = createInstallationsApi(cloud);
};
beforeEach(() => signIn('tina@example.com'));
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

const place = {
  Name: 'Boat house',
  Description: 'At the pier',
  Address: 'Uferweg 1',
  Latitude: 50.9,
  Longitude: 6.9,
  Timezone: '',
};

const installation = async (siteId: number) => (await api.getInstallations(true)).data.find(({ id }) => id === siteId);

/** The tree's identifiers, each followed by those of its children. */
const shape = ({ Id, Children = [] }: DeviceTreeNode): unknown[] => [Id, ...Children.map(shape)];

describe('the list', () => {
  test('has the installations that a technician owns or looks after', async () => {
    const { success, data } = await api.getInstallations(true);
    expect(success).toBe(true);
    expect(data.map(({ id }) => id)).toEqual([101, 102, 103, 104, 105]);
    expect(data[1]).toMatchObject({
      id: 102,
      name: 'Autohaus Keller',
      description: 'Customer car park',
      address: 'Industriestraße 4, 50735 Köln',
      latitude: 50.975,
      longitude: 6.975,
      timezone: 'Europe/Berlin',
      technicianId: null,
      userId: 1,
      localUserId: 302,
      user: {
        id: 1,
        username: 'tina@example.com',
        email: 'tina@example.com',
        firstName: 'Tina',
        lastName: 'Keller',
        technicianCode: 'TK48R2QX',
      },
    });
    expect(data[1].devices?.find(({ id }) => id === 1015)).toEqual({
      id: 1015,
      name: 'Yard control',
      categoryId: 7,
      modelId: 314,
      modelName: 'KDO24',
      modelDescription: expect.any(String),
      keyCode: 'KC001015',
      parentId: 1011,
      rootId: 1011,
      siteId: 102,
      ownerId: 1,
      firstName: 'Tina',
      lastName: 'Keller',
      mappedId: 0,
      registryId: 1015,
      remotesMax: 5,
      engagements: 0,
      createdAt: expect.any(String),
      updatedAt: expect.any(String),
      connectedAutomations: [
        {
          id: expect.any(Number),
          parentId: 1015,
          name: 'Yard gate',
          bvqClassName: 'SLG24',
          bvqItemId: 1,
          createdAt: expect.any(String),
          updatedAt: expect.any(String),
        },
        expect.objectContaining({ name: 'Workshop door', bvqItemId: 2 }),
      ],
    });
    expect(shape(data[1].devicesTree as DeviceTreeNode)).toEqual([0, [1011, [1012, [1013]], [1014], [1015]]]);
  });

  test('has the installations of an owner, and those with a gateway shared with him', async () => {
    await cloud.stop();
    await signIn('otto@example.com');
    const { data } = await api.getInstallations(false);
    expect(data.map(({ id, userId }) => [id, userId])).toEqual([
      [101, 2],
      [102, 1],
      [105, 2],
      [106, 2],
    ]);
  });

  test('omits devices by their own category, and branches of the tree by the category of the model', async () => {
    const devices = [1, 2, 3, 4, 5, 6, 7, 8, 9, undefined].map((CategoryId, index) => ({ Id: index + 1, CategoryId }));
    const DevicesTree = {
      Id: 900,
      ParentId: 5,
      Keycode: 'ROOT',
      Children: [
        { Id: 901, ModelId: 31, CategoryId: 7, Children: [{ Id: 902 }] },
        { Id: 903, ModelId: 32, CategoryId: 3, ParentId: 77, Keycode: 'KC', Children: [{ Id: 904, ModelId: 99 }] },
        { Id: 905, ModelId: 33 },
      ],
    };
    const answer = JSON.stringify({ Success: true, Data: [{ Id: 1, Devices: devices, DevicesTree }] });
    const catalogue = { 31: { id: 31, categoryId: 5 }, 32: { id: 32, categoryId: 7 }, 33: { id: 33, categoryId: 0 } };

    cloud.cloud.faults.answerNextWith('/sites', 200, answer, 2);
    const [site] = (await api.getInstallations(true, catalogue)).data;
    expect(site.devices?.map(({ categoryId }) => categoryId)).toEqual([1, 2, 7, 8]);
    expect(site.user).toEqual({});
    expect(site.devicesTree).toMatchObject({ ParentId: 5, KeyCode: 'ROOT' });
    expect(site.devicesTree?.Children?.[0]).toMatchObject({ Id: 903, ParentId: 900, KeyCode: 'KC' });
    expect(shape(site.devicesTree as DeviceTreeNode)).toEqual([900, [903, [904]], [905]]);

    const [everything] = (await api.getInstallations(true)).data;
    expect(shape(everything.devicesTree as DeviceTreeNode)).toEqual([900, [901, [902]], [903, [904]], [905]]);
  });

  test.each([
    ...FAILURES,
    {
      failure: 'answered without the devices of an installation',
      cause: ({ cloud: { faults } }: TestCloud, path: string) =>
        faults.answerNextWith(path, 200, '{"Success":true,"Data":[{"Id":1}]}'),
      error: { success: false },
    },
  ])('cannot be read when the request is $failure', async ({ cause, error }) => {
    cause(cloud, '/sites');
    await expect(api.getInstallations(true)).rejects.toMatchObject({ error });
  });
});

test('an installation is made, changed and deleted', async () => {
  const { success, data: id = 0 } = await api.createNewInstallation(place);
  expect(success).toBe(true);
  expect(await installation(id)).toMatchObject({ name: 'Boat house', description: 'At the pier', userId: 1 });

  expect(await api.modifyInstallation(id, { ...place, Name: 'Pier' })).toMatchObject({ success: true });
  expect(await installation(id)).toMatchObject({ name: 'Pier' });

  expect(await api.deleteInstallation(id)).toMatchObject({ success: true });
  expect(await installation(id)).toBeUndefined();
  expect(await api.modifyInstallation(id, place)).toMatchObject({ success: false, errorCode: 64 });
});

test('an installation is offered, offered to somebody else, and handed over', async () => {
  const pending = async () => (await api.getPendingTransferInstallation()).data.filter(({ accepted }) => !accepted);
  expect(await pending()).toEqual([
    {
      id: 702,
      ownerId: 1,
      invitedEmail: 'paul@example.com',
      firstName: 'Paul',
      lastName: 'Winter',
      siteId: 104,
      siteName: 'Workshop',
      accepted: false,
    },
  ]);

  const carla = { Email: 'carla@example.com', FirstName: 'Carla', LastName: 'Jansen', SiteId: 104 };
  expect(await api.transferInstallation(carla)).toMatchObject({ success: true });
  expect(await pending()).toMatchObject([{ id: 702, invitedEmail: 'carla@example.com' }]);
  expect(cloud.cloud.mails).toEqual([{ to: 'carla@example.com', about: 'transfer', subjectId: 104 }]);

  acceptTransfer(cloud.cloud, 702);
  expect(await pending()).toEqual([]);
  expect(await installation(104)).toBeUndefined();

  expect(await api.transferInstallation(carla)).toMatchObject({ success: false, errorCode: 65 });
  expect(await api.deleteTransferInstallation(702)).toMatchObject({ success: false, errorCode: 65 });
  expect((await api.getPendingTransferInstallation()).data.map(({ id }) => id)).toEqual([701, 702]);
});

test('an answer without a list of transfers is read as an empty list', async () => {
  cloud.cloud.faults.answerNextWith('/transfer-sites', 200, '{"Success":true,"Data":{}}');
  expect(await api.getPendingTransferInstallation()).toEqual({ success: true, data: [], errorMessage: undefined });
});

test('an installation is linked to a contact, but only by its owner', async () => {
  expect(await api.associateContactToInstallation({ SiteId: 103, LocaluserId: 301 })).toMatchObject({ success: true });
  expect(await installation(103)).toMatchObject({ localUserId: 301 });
  expect(await api.removeAssociateContactToInstallation(103)).toMatchObject({ success: true });
  expect(await installation(103)).toMatchObject({ localUserId: null });

  expect(await api.associateContactToInstallation({ SiteId: 101, LocaluserId: 301 })).toEqual({
    success: false,
    errorCode: 65,
    errorMessage: 'only for the owner',
  });
});

test('an owner chooses the technician of an installation', async () => {
  await cloud.stop();
  await signIn('otto@example.com');
  const technician = async () => (await api.getInstallations(false)).data[0].technicianId;

  expect(await api.assignTechnicianToInstallation(101, 3)).toMatchObject({ success: true });
  expect(await technician()).toBe(3);
  expect(await api.unassignTechnicianToInstallation(101)).toMatchObject({ success: true });
  expect(await technician()).toBeNull();
  expect(await api.assignTechnicianToInstallation(101, 5)).toMatchObject({ success: false, errorCode: 65 });
});
