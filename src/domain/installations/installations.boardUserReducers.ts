import { isSameCode, resetLessSignificantBits } from '../boardUsers/codes';
import { giveNameToTransmitter } from '../boardUsers/transmitterHelpers';
import { CodeBoardusersFromName, SLICE } from '../enumerations/boardUsers';
import type { LocalBackup } from '../records/backups';
import type { RadioControlButton, Transmitter } from '../records/boardUsers';
import type { Success } from './installations.phases';
import type { InstallationsState } from './installations.state';

/**
 * Without a new version the old one stays. It differs from the board's, so the list is read again before its next use.
 */
const keepVersion = (
  { allTransmittersData: { transmitters } }: InstallationsState,
  { automationId, version }: { automationId: number; version?: number },
) => {
  if (version !== undefined) transmitters.versions[automationId] = version;
};

/** The list in the store has other positions than the board, so it is read again before its next use. */
export const forgetPlaces = ({ allTransmittersData, selectedBoard }: InstallationsState, automationId: number) => {
  const { versions } = allTransmittersData.transmitters;
  if (versions[automationId] !== undefined) versions[automationId] = 0;
  if (selectedBoard?.automationId === automationId) selectedBoard.hasReadBoardUsers = false;
};

/** Only board users that were completed have a name of their own. */
const named = (boardUser: Transmitter, automationId: number): Transmitter => ({
  ...boardUser,
  name: boardUser.name || !boardUser.type ? boardUser.name : giveNameToTransmitter(boardUser.type),
  automationId,
});

export const fetchTransmittersSuccess: Success<'GET_BOARDUSERS'> = (state, { automationId, data, version }) => {
  if (!data) return;
  keepVersion(state, { automationId, version });
  state.allTransmittersData.transmitters.data[automationId] = data.map((transmitter) =>
    named(transmitter, automationId),
  );
};

export const fetchTransmitterInfoSuccess: Success<'FETCH_TRANSMITTERS_INFO'> = (state, { automationId, data }) => {
  const infos = state.allTransmittersData.transmittersInfo.data;
  // An answer without types tells nothing about the board.
  if (data?.types) infos[automationId] = { ...data, types: data.types.filter(({ name }) => name !== 'Qonet') };
  else delete infos[automationId];
};

const addTransmitter = (state: InstallationsState, automationId: number, transmitter: Transmitter) => {
  const { data } = state.allTransmittersData.transmitters;
  data[automationId] = [...(data[automationId] ?? []), named(transmitter, automationId)];
};

export const createTransmitterSuccess: Success<'CREATE_TRANSMITTER'> = (state, { automationId, data, version }) => {
  if (!data) return;
  addTransmitter(state, automationId, data);
  keepVersion(state, { automationId, version });
};

export const acquireLocalTransmitterSuccess: Success<'ACQUIRE_LOCAL_TRANSMITTER'> = (
  state,
  { automationId, data, version },
) => {
  if (!data) return;
  state.deviceCreated.createdLocalTransmitter = data;
  state.addAccessory.accessory = data;
  addTransmitter(state, automationId, data);
  keepVersion(state, { automationId, version });
};

export const editTransmitterSuccess: Success<'EDIT_TRANSMITTER'> = (state, { automationId, data: edited, version }) => {
  const transmitters = state.allTransmittersData.transmitters.data;
  if (!edited || !transmitters[automationId]) return;
  keepVersion(state, { automationId, version });
  transmitters[automationId] = transmitters[automationId].map((held) =>
    isSameCode(held, edited)
      ? {
          ...edited,
          mode: edited.mode ?? -1,
          typeDescription: edited.typeDescription || held.typeDescription,
          type: held.type,
          used: held.used,
          position: held.position,
          groupName: held.groupName,
          automationId,
        }
      : held,
  );
};

export const deleteTransmitterSuccess: Success<'DELETE_TRANSMITTER'> = (state, { automationId, position, version }) => {
  const transmitters = state.allTransmittersData.transmitters.data;
  if (!transmitters[automationId]) return;
  keepVersion(state, { automationId, version });
  transmitters[automationId] = transmitters[automationId].filter((transmitter) => transmitter.position !== position);
};

export const editGroupSuccess: Success<'EDIT_TRANSMITTER_GROUP'> = (state, { automationId, data: group }) => {
  if (!group) return;
  // The type of the group decides how codes are compared, not the types of the board users.
  const remoteOf = (code: string) => {
    const ownDigits = code.slice(SLICE.EIGHT);
    return group.Type === CodeBoardusersFromName['Rolling code']
      ? ownDigits.toUpperCase()
      : resetLessSignificantBits(ownDigits);
  };
  const remote = remoteOf(group.CodeBase);
  for (const transmitter of state.allTransmittersData.transmitters.data[automationId] ?? []) {
    if (!transmitter.code || remoteOf(transmitter.code) !== remote) continue;
    transmitter.groupName = group.GroupName;
    transmitter.typeDescription = group.TypeDescription;
  }
};

const COMPARED_FIELDS = ['autom1Cmd', 'autom2Cmd', 'autom3Cmd', 'autom4Cmd', 'dateFrom', 'dateTo'] as const;

const isButtonEdited = (button: RadioControlButton, held: Transmitter) => {
  const isSame = (field: 'name' | 'mode' | (typeof COMPARED_FIELDS)[number]) => button[field] === held[field];
  // The form turns a missing name into an empty text.
  if (held.name == null && button.name === '' && isSame('mode') && COMPARED_FIELDS.every(isSame)) return false;
  return (
    !button.activated ||
    !isSame('name') ||
    !isSame('mode') ||
    // 0, an empty text and no value at all mean the same: the field was never set.
    COMPARED_FIELDS.some((field) => !isSame(field) && (button[field] || held[field]))
  );
};

/** Marks the buttons that differ from the board users stored on the board. */
export const markEditedButtons = (buttons: RadioControlButton[], transmitters: Transmitter[] = []) =>
  buttons.map((button) => {
    const held = transmitters.find((transmitter) => isSameCode(transmitter, button));
    return held ? { ...button, edited: isButtonEdited(button, held) } : button;
  });

/** Puts the board users and the names of safety inputs from a restored backup into the store. */
export const restoreLocalBackup = (
  state: InstallationsState,
  { localdeviceId, boardusersData = [], safetyinputsData }: LocalBackup,
) => {
  const { allTransmittersData, automationSafetyInputs } = state;
  if (!localdeviceId || !safetyinputsData) return;
  // The board has chosen the places of the restored board users itself.
  forgetPlaces(state, localdeviceId);
  allTransmittersData.transmitters.data[localdeviceId] = boardusersData.map((boardUser) => ({
    ...boardUser,
    automationId: localdeviceId,
  }));
  for (const { category, safetyInputs } of automationSafetyInputs.data[localdeviceId] ?? []) {
    const names = safetyinputsData[category];
    // A backup made before the safety inputs were read has no names.
    if (names?.length) for (const [index, input] of safetyInputs.entries()) input.name = names[index] ?? '';
  }
};
