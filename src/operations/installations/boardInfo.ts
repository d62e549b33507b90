/*
 * Asks the board on site for its versions and its address and, for one kind of device, for the
 * automations connected to it. `infoOfBoard` collects and checks the answers, and only then lets
 * `takeOverConnected` bring the device in the store up to date. A failed answer therefore leaves
 * the store as it was.
 */
import { fieldsOf } from '../../api/devices/generic.transformers';
import { getAutomationData, getAutomationState } from '../../devicelibs';
import { INCOMPLETE } from '../../devicelibs/libraryAnswers';
import { getConnectedAutomationsGenericName } from '../../domain/boardUsers/transmitterHelpers';
import { isKDO24230 } from '../../domain/devices/deviceKinds';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { generateRandomId } from '../../domain/installations/newInstallation';
import type { AdditionalAutomationInfo } from '../../domain/records/devices';
import { i18n } from '../../i18n/i18n';
import { BVQDefines } from '../../platform/boardServices';
import { accepted, acceptedByBoard, type OperationContext } from '../operation';

const { StateCategoryId } = BVQDefines;

type Found = NonNullable<AdditionalAutomationInfo['connectedAutomations']>;

/** Replaces the device's connected automations by those that its board reports. Known ones keep identifier and name. */
const takeOverConnected = (deviceId: number, found: Found, { dispatch, getState }: OperationContext) => {
  // The device, its held automations and the installations come from this one snapshot.
  const state = getState();
  const device = installationsSelectors.getDeviceById(state, deviceId);
  if (!device) return;
  const held = device.connectedAutomations ?? [];

  // An automation is known if item and class name both match. If A and B are held and the board
  // reports B and C, then B stays, C gets a new identifier and name, and A is dropped. A known
  // entry is returned as the same object, which the comparison below depends on.
  const connectedAutomations = found.map(
    (automation) =>
      held.find(
        ({ bvqItemId, bvqClassName }) => bvqItemId === automation.bvqItemId && bvqClassName === automation.bvqClassName,
      ) ?? {
        ...automation,
        id: generateRandomId(installationsSelectors.getInstallations(state)),
        parentId: deviceId,
        name: `${i18n.t('ADD_NEW_DEVICE_DRAWER.AUTOMATION')} ${getConnectedAutomationsGenericName(automation.bvqItemId)}`,
      },
  );
  // Compares by identity: a newly made entry is never in `held`. A mere change of order counts as
  // the same. Without this test, each reading would mark the device as edited.
  const isSame =
    connectedAutomations.length === held.length && connectedAutomations.every((entry) => held.includes(entry));
  if (isSame) return;
  dispatch(installationsActions.updateDeviceAct({ ...device, connectedAutomations }));
  dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));
};

/** The information that the board behind the QIRO KEY gives about itself */
export const infoOfBoard = async (deviceId: number, context: OperationContext): Promise<AdditionalAutomationInfo> => {
  const information = acceptedByBoard(await getAutomationState(StateCategoryId.INFORMATION));
  const info = {
    ...fieldsOf(information, 'FwVersion', 'HwVersion', 'GuiResVersion', 'LangResVersion', 'MotorBoardFwVersion'),
    bvqAddress: getAutomationData().bvqAddress,
  };
  // Other models return without `connectedAutomations`, and their list in the store is not
  // touched.
  if (!isKDO24230(installationsSelectors.getDeviceById(context.getState(), deviceId)?.modelId)) return info;

  const { ConnectedAutomations } = acceptedByBoard(
    await getAutomationState(StateCategoryId.CONNECTED_AUTOMATIONS_LIST),
  );
  // A missing list is refused, because taking it as empty would remove the held automations. A
  // list that is really empty passes and does remove them.
  if (!ConnectedAutomations) return accepted(INCOMPLETE);
  const connectedAutomations = ConnectedAutomations.map((automation) =>
    fieldsOf(automation, 'BvqClassName', 'BvqItemId', 'Class', 'BoardId'),
  );
  takeOverConnected(deviceId, connectedAutomations, context);
  return { ...info, connectedAutomations };
};
