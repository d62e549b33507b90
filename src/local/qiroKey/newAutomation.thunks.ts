/*
 * Finds out which board the KEY is plugged into and adds an automation for it. Detection clears
 * the selected board, asks the board library and matches the answer against the device models in
 * the store. Creation then works from the automation data and the chosen model in the store, and
 * branches on the connection: on a local connection the device is built on the phone and put into
 * the installation, otherwise the cloud creates it. A combination of connection and installation
 * that does not fit is refused.
 */
import { getUserInfo } from '../../account/auth.selectors';
import { CLOUD_OUT_OF_REACH } from '../../api/httpError';
import { settingsSelectors } from '../../app/settings';
import { autodetectAutomation } from '../../devicelibs';
import {
  filterDeviceModelsForAutomations,
  getDeviceModelByBoardClassAndBoardId,
} from '../../domain/devices/modelCatalogue';
import { CategoryDevice } from '../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { addADeviceToDevices, addToRoot, parseDeviceTreeToDevices } from '../../domain/installations/deviceTree';
import { generateRandomId } from '../../domain/installations/newInstallation';
import type { DeviceTreeNode } from '../../domain/records/installations';
import { installationsAsync } from '../../operations/installations';
import { requireChosenModel } from '../../operations/installations/requirements';
import { accepted, type OperationContext, refuse } from '../../operations/operation';
import { markConnected, NOT_CONNECTED_ON_SITE, selectBoard } from '../../operations/roadTo';
import { debug } from '../../platform/logger';
import { TECHNICIAN_QIRO_KEY_ACTIONS } from './qiroKey.actionTypes';
import { FILE, operation } from './qiroKeyOperation';

/** The model of the board that the KEY is plugged into; undefined when the board does not identify itself. */
export const autodetectQiroKey = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.AUTODETECT_QIRO_KEY,
  'autodetectQiroKey',
  async (_, { dispatch, getState }) => {
    // The KEY may have been plugged into another board since the last selection.
    dispatch(installationsActions.setSelectedBoard(undefined));
    // Runs after the selection has been cleared, so that the answer does not come from a board
    // chosen earlier.
    const answer = await autodetectAutomation();
    debug({ file: FILE, functionName: 'autodetectQiroKey' }, answer);
    const { data: board } = accepted(answer, { message: answer.errorMessage });
    // No identified board is a normal result: the operation fulfils with undefined. A board that
    // does identify itself but matches no model is refused further down.
    if (!board) return undefined;

    const models = filterDeviceModelsForAutomations(
      Object.values(installationsSelectors.getDeviceModels(getState()) ?? {}),
    );
    const model = getDeviceModelByBoardClassAndBoardId(models, board.BoardClass, board.BoardId);
    return model ?? refuse({ message: 'No model found', code: 0 });
  },
);

type NewAutomation = { siteId?: number; parentId?: number; bvqAddress?: number; isVirtual?: boolean };

/**
 * Adds the board that the KEY is plugged into to an installation on the phone. The cloud gets it with the next upload.
 */
const createOnSite = ({ siteId = 0, bvqAddress = 1 }: NewAutomation, context: OperationContext) => {
  const { dispatch, getState } = context;
  // One snapshot serves all the checks and the new device. Nothing in this function is awaited, so
  // it runs through in one go.
  const state = getState();
  const ownerId = getUserInfo(state)?.id;
  if (!ownerId) return refuse({ message: 'No user', code: 0 });
  const { automationBoardName, automationClass, automationName, automationDescription } =
    installationsSelectors.getAutomation(state).data;
  if (!automationBoardName || !automationClass) {
    return refuse({ message: 'No automationBoardId or automationClass', code: 0 });
  }
  const { id: modelId, boardId: automationBoardId, boardProductName } = requireChosenModel(state);
  if (!automationBoardId) return refuse({ message: 'MISSING MODEL' });
  const installation = installationsSelectors.getInstallationById(state, siteId);
  if (!installation) return refuse({ message: 'No installation', code: 0 });
  // The id is made on the phone, since no cloud is involved in this path; the existing
  // installations are passed in for it.
  const automationId = generateRandomId(installationsSelectors.getInstallations(state));
  // The board is selected before the installation is touched. If the selection fails, the function
  // ends here and no device has been added.
  if (!selectBoard(automationId, { automationClass, automationBoardId, bvqAddress }, context)) return undefined;

  // The installation itself is the parent: with `siteId` 12 both `SiteId` and `ParentId` are 12,
  // which fits `addToRoot` below.
  const node: DeviceTreeNode = {
    Id: automationId,
    Name: automationName,
    Description: automationDescription,
    SiteId: siteId,
    ParentId: siteId,
    ModelId: modelId,
    ModelName: boardProductName ?? '',
    OwnerId: ownerId,
    Children: [],
    KeyCode: '',
    IconName: '',
    MappedId: 0,
    automationBoardId,
    automationClass,
    bvqAddress,
    CategoryId: CategoryDevice.Automation,
  };
  // An installation holds its devices twice, as a tree and as a flat list. Both are extended from
  // the same node in one action, so they cannot drift apart.
  dispatch(
    installationsActions.updateInstallation({
      ...installation,
      editedOffline: true,
      devicesTree: addToRoot(installation.devicesTree, node),
      devices: addADeviceToDevices(parseDeviceTreeToDevices(node), installation.devices),
    }),
  );
  // Follows the update, so the device is already in the installation when it is marked as
  // connected.
  markConnected(automationId, context);
  return { automationId, installationId: siteId };
};

/** Adds the automation from the data in the store; undefined when the board library does not know its board. */
export const createAutomation = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.CREATE_AUTOMATION,
  'createAutomation',
  async (automation: NewAutomation, context) => {
    const { siteId = 0, parentId, isVirtual } = automation;
    const state = context.getState();
    const installation = installationsSelectors.getInstallationById(state, siteId);
    if (settingsSelectors.isLocalConnection(state)) {
      // An installation known to be in the cloud cannot be changed over a local connection. An
      // unknown one passes this check, but `createOnSite` refuses it when its own lookup finds
      // nothing.
      return installation && !installation.isLocal ? refuse(CLOUD_OUT_OF_REACH) : createOnSite(automation, context);
    }
    // The reverse case: a local installation takes a new automation only while the phone is
    // connected on site.
    if (installation?.isLocal) return refuse(NOT_CONNECTED_ON_SITE);
    // The cloud needs the device that the automation hangs under. `createOnSite` has no such need,
    // so the check belongs to this path alone.
    if (!parentId) return refuse({ message: 'No device', code: 0 });
    // `unwrap` throws when the inner operation was rejected, so this operation is rejected too and
    // the reducers see the failure.
    return context.dispatch(installationsAsync.createConnectedAutomation({ parentId, isVirtual })).unwrap();
  },
);
