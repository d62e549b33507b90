/*
 * Tests `useDeviceDelete` against a store built from the installations and auth reducers, with the
 * deletion operations mocked. The mocked transmitter deletion is a thunk with the real action
 * type, so its outcomes pass through the real reducers and the tests can read what the store holds
 * afterwards. Which deletions fail is decided by a set shared by the whole module, filled before
 * the hook is used.
 */
import { combineReducers, configureStore, createAsyncThunk } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { authInitialState } from '../../account';
import { installationsActions, installationsInitialState, installationsSelectors } from '../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../domain/installations/installations.actionTypes';
import type { Transmitter } from '../../domain/records/boardUsers';
import type { Installation } from '../../domain/records/installations';
import { useDeviceDelete } from './useDeviceDelete';

const GATE = 11;
const REFUSED = { code: 66, message: 'refused' };

/**
 * Positions whose deletion fails. The set outlives a test: each row of the first table clears it,
 * while the test after it only adds position 1 to what the last row left.
 */
const mockRefused = new Set<number>();
/**
 * `rejectWithValue` puts `REFUSED` in the payload, which is what `unwrap` throws and what the
 * group deletion collects.
 */
const mockDeleteTransmitter = createAsyncThunk(
  INSTALLATION_ACTIONS.DELETE_TRANSMITTER,
  async ({ automationId, position = 0 }: Transmitter, { rejectWithValue }) =>
    mockRefused.has(position) ? rejectWithValue(REFUSED) : { automationId, position },
);

const mockDeleteInstallation = jest.fn((_: { installationId: number }) => ({ type: 'deleteInstallation' }));

jest.mock('../../operations/installations', () => ({
  installationsAsync: {
    // Jest hoists this mock above the constants, so the factory may run before
    // `mockDeleteTransmitter` is assigned. The getter puts off reading it until the hook uses it.
    get deleteTransmitter() {
      return mockDeleteTransmitter;
    },
  },
}));

jest.mock('../../local/qiroKey', () => ({
  technicianQiroKeyAsync: {
    // The arrow function delays the access to `mockDeleteInstallation` for the same reason.
    deleteInstallation: (chosen: { installationId: number }) => mockDeleteInstallation(chosen),
  },
}));

const open = () => {
  const store = configureStore({
    reducer: combineReducers({ installations: installationsInitialState, auth: authInitialState }),
  });
  return {
    store,
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  };
};

/**
 * Puts four transmitters, at positions 1 to 4 of one device, in the store and selects the group
 * made of them.
 */
const start = () => {
  const { store, wrapper } = open();
  const items = [1, 2, 3, 4].map((position) => ({ position, automationId: GATE }));
  const group = { name: 'Remote', codeBase: '0', type: 64, items };
  store.dispatch(installationsActions.addTransmittersAct([{ deviceId: GATE, transmitters: items }]));
  store.dispatch(installationsActions.setSelectedTransmitterGroup(group));

  const onCompleted = jest.fn();
  const { result } = renderHook(() => useDeviceDelete(GATE, onCompleted), { wrapper });
  // Reads the store when called, so it must be called after the `act` whose effect is checked.
  const held = () => {
    const state = store.getState() as Parameters<typeof installationsSelectors.getTransmitters>[0];
    return {
      positions: installationsSelectors.getTransmitters(state, GATE).map(({ position }) => position),
      error: installationsSelectors.getTransmittersError(state),
      group: installationsSelectors.getSelectedGroup(state),
    };
  };
  return { deletions: result.current, group, onCompleted, held };
};

// In the second row positions 2 to 4 succeed after 1 was refused, so the error survives only
// because the hook sets it again at the end. In the third, 4 is refused last.
test.each([
  { refused: [], left: [], error: undefined },
  { refused: [1], left: [1], error: REFUSED },
  { refused: [2, 4], left: [2, 4], error: REFUSED },
])(
  'deleting a remote control keeps only the refused buttons $refused, and stores the error',
  async ({ refused, left, error }) => {
    mockRefused.clear();
    for (const position of refused) mockRefused.add(position);
    const { deletions, group, onCompleted, held } = start();

    await act(() => deletions.deleteTransmitterGroup(group));
    // Without an error `error && group` is undefined: the selection must be gone after a full
    // success and kept after a partial one.
    expect(held()).toEqual({ positions: left, error, group: error && group });
    expect(onCompleted).toHaveBeenCalledTimes(1);
  },
);

test('a refused deletion rejects for a single button, but not for a button of a group', async () => {
  mockRefused.add(1);
  const { deletions, group, onCompleted, held } = start();

  await act(() => expect(deletions.deleteTransmitter(group.items[0])).rejects.toEqual(REFUSED));
  expect(onCompleted).not.toHaveBeenCalled();
  // The call returns nothing to wait for; the async `act` lets the pending deletion settle before
  // the store is read.
  await act(async () => deletions.deleteItemInGroupTransmitter(group.items[0]));
  expect(held().error).toEqual(REFUSED);
});

// Installation 5 contains device 11. For the id 11 the lookup may return installation 5, whose own
// id differs, so nothing may be deleted.
test.each([
  { id: 5, deleted: [5] },
  { id: GATE, deleted: [] },
])('the id $id deletes the installations $deleted, never one that has a device with that id', async (row) => {
  mockDeleteInstallation.mockClear();
  const { store, wrapper } = open();
  store.dispatch(
    installationsActions.addInstallation({ id: 5, name: 'Home', devices: [{ id: GATE, siteId: 5 }] } as Installation),
  );
  const { result } = renderHook(() => useDeviceDelete(row.id), { wrapper });

  await act(() => result.current.deleteInstallation());
  expect(mockDeleteInstallation.mock.calls.map(([{ installationId }]) => installationId)).toEqual(row.deleted);
});
