/*
 * Adds automations below a gateway or board and starts the search for those already connected. A
 * new automation is created in the cloud first; its answer supplies only the id, so the record for
 * the store is put together from the data sent, the chosen model and the signed-in user. The
 * search runs on the board or in the cloud, depending on `roadTo`, and only its start is awaited.
 */
import { getUserInfo } from '../../account/auth.selectors';
import { devicesApi } from '../../api';
import { scanConnectedAutomations } from '../../devicelibs';
import { findByIdInDevices } from '../../domain/devices/deviceKinds';
import { CategoryDevice, GatewayModelID } from '../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { findInstallationByDeviceId } from '../../domain/installations/finders';
import { accepted, acceptedByBoard, refuse } from '../operation';
import { roadTo } from '../roadTo';
import { installationsOperation } from './installationsOperation';
import { fetchAllDeviceModelsConfigurationSingleId } from './referenceData';
import { requireChosenModel, requireCloud } from './requirements';

/** Adds an automation below a gateway or a board, with the data that the screens have collected in the store. */
export const createConnectedAutomation = installationsOperation(
  'CREATE_CONNECTED_AUTOMATION',
  'createConnectedAutomation',
  async ({ parentId, isVirtual }: { parentId: number; isVirtual?: boolean }, { dispatch, getState }) => {
    const state = getState();
    const installation = findInstallationByDeviceId(installationsSelectors.getInstallations(state), parentId);
    if (!installation) return refuse({ message: `CANNOT FIND GW WITH ID ${parentId}` });

    // A virtual automation has a fixed model, so `requireChosenModel`, which refuses an incomplete
    // or unknown choice, is skipped for it.
    const modelId = isVirtual ? GatewayModelID.VIRTUAL_DEVICE : requireChosenModel(state).id;
    const chosen = installationsSelectors.getAutomation(state).data;
    // Shared by the request and the store record, so both agree. `rootId` comes from the parent;
    // if the parent isn't found or has no root, it is the root itself: below such a parent 1011,
    // `rootId` is 1011.
    const device = {
      name: chosen.automationName,
      description: chosen.automationDescription,
      siteId: installation.id,
      modelId,
      parentId,
      rootId: findByIdInDevices(installation.devices, parentId)?.rootId ?? parentId,
      iconName: chosen.iconName ?? '',
    };
    // The item id is kept as text in the store and sent as a number, '2' as 2. A virtual
    // automation has no item and sends null.
    const answer = await devicesApi.createConnectedAutomation({
      Name: device.name,
      Description: device.description,
      SiteId: device.siteId,
      ModelId: modelId,
      ParentId: parentId,
      RootId: device.rootId,
      IconName: device.iconName,
      BvqItemId: isVirtual ? null : Number(chosen.bvqItemId),
    });
    // Awaited before the answer is checked, so the configuration is requested even if the cloud
    // has refused the automation.
    await dispatch(fetchAllDeviceModelsConfigurationSingleId(modelId));
    const { data: automationId } = accepted(answer, { message: answer.error });

    // Read from the state as it was when the operation began, like the model name below. Without a
    // user, the owner is 0 and the names are empty.
    const user = getUserInfo(state);
    dispatch(
      installationsActions.addDeviceAct({
        ...device,
        id: automationId,
        modelName: installationsSelectors.getSingleDeviceModel(state, modelId)?.productName,
        categoryId: CategoryDevice.Automation,
        ownerId: user?.id ?? 0,
        firstName: user?.firstName ?? '',
        lastName: user?.lastName ?? '',
        createdAt: new Date().toLocaleString(),
        updatedAt: '',
        keyCode: '',
        manageDevice: '',
        modelDescription: '',
        mappedId: 0,
        engagements: 0,
        registryId: 0,
        remotesMax: 0,
      }),
    );
    return { automationId, installationId: installation.id };
  },
);

/** Starts the search for the automations behind a board. The board's state shows when the search has ended. */
export const connectedAutomationsDiscover = installationsOperation(
  'START_CONNECTED_AUTOMATIONS_DISCOVER',
  'connectedAutomationsDiscover',
  async (automationId: number, { getState }) => {
    const state = getState();
    if (roadTo(state, automationId) === 'board') {
      acceptedByBoard(await scanConnectedAutomations());
      return true;
    }
    // Needed only on this road: the board can be searched without a connection to the cloud.
    requireCloud(state);
    const answer = await devicesApi.startConnectedAutomationsDiscover(automationId);
    // An answer without `success` counts as a successful start.
    accepted({ ...answer, success: answer.success ?? true });
    // True means that the search has started, not that it has found anything.
    return true;
  },
);
