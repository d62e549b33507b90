import { devicesApi } from '../../api';
import { resetLessSignificantBits } from '../../domain/boardUsers/codes';
import { parseGroupTransmitterToAPI } from '../../domain/boardUsers/transmitterHelpers';
import { CodeBoardusersFromName, SLICE } from '../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { TransmitterGroupRequest } from '../../domain/records/boardUsers';
import { i18n } from '../../i18n/i18n';
import { accepted, refuse } from '../operation';
import { roadTo } from '../roadTo';
import { installationsOperation } from './installationsOperation';
import { requireWriteAccess } from './requirements';

// The buttons of one remote control form a group. Boards know nothing of groups: on site only the app's copy changes.

type GroupChange = {
  automationId: number;
  /** The new name and type description of the selected group */
  info: { name: string; typeDescription: string };
  /** The group to create when none is selected */
  payloadNewGroup?: TransmitterGroupRequest;
};

export const editTransmitterGroup = installationsOperation(
  'EDIT_TRANSMITTER_GROUP',
  'editTransmitterGroup',
  async ({ automationId, info, payloadNewGroup }: GroupChange, { dispatch, getState }) => {
    const state = getState();
    const selected = installationsSelectors.getSelectedGroup(state);
    const group = selected ? parseGroupTransmitterToAPI({ ...selected, ...info }) : payloadNewGroup;
    if (!group) return refuse({ message: 'GROUP IS UNDEFINED', code: 0 });
    requireWriteAccess(state);

    if (roadTo(state, automationId) === 'board') {
      dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId: automationId }));
    } else accepted(await devicesApi.createTransmitterGroup(automationId, group));
    return { automationId, data: group };
  },
);

/** Makes a group of the remote control that was just added. */
export const createTransmitterGroup = installationsOperation(
  'CREATE_TRANSMITTER_GROUP',
  'createTransmitterGroup',
  async ({ automationId, groupName }: { automationId: number; groupName?: string }, { dispatch, getState }) => {
    const state = getState();
    requireWriteAccess(state);
    const { code = '', type, typeDescription } = installationsSelectors.getAddAccessory(state).accessory;
    if (!type || !typeDescription) return refuse({ message: 'NO DATA' });

    const ownDigits = code.slice(SLICE.EIGHT);
    const isFixedCode = type === CodeBoardusersFromName['New Fixed Code'];
    const name = groupName ?? i18n.t('NO_NAME_DEVICE.GROUP');
    const payloadNewGroup = {
      CodeBase: `00000000${isFixedCode ? resetLessSignificantBits(ownDigits) : ownDigits}`,
      GroupName: name,
      Type: type,
      TypeDescription: typeDescription,
    };
    if (roadTo(state, automationId) === 'cloud') {
      const target = installationsSelectors.getCreatedAutomation(state) ?? automationId;
      accepted(await devicesApi.createTransmitterGroup(target, payloadNewGroup));
    }
    await dispatch(editTransmitterGroup({ automationId, info: { name, typeDescription }, payloadNewGroup })).unwrap();
  },
);
