import { act } from '@testing-library/react-native';
import { settingsActions } from '../../../app/settings';
import { installationsActions } from '../../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import type { Installation } from '../../../domain/records/installations';
import { boardServices } from '../../../platform/boardServices';
import { renderWithServices } from '../../../testing/openScreen';
import { useDeviceCommands } from './useDeviceCommands';

const GATE = 210;
const KDO = 314;

type Commands = ReturnType<typeof useDeviceCommands>;

const Probe = ({ into, bvqItemId }: { into: Commands; bvqItemId?: number }) => {
  Object.assign(into, useDeviceCommands(1, bvqItemId));
  return null;
};

const commandsOf = (modelId: number, bvqItemId?: number) => {
  const seen = {} as Commands;
  const { store } = renderWithServices(<Probe into={seen} bvqItemId={bvqItemId} />);
  const connectedAutomations = [
    { bvqItemId: 2, class: 1, boardId: 5 },
    { bvqItemId: 3, class: 4, boardId: 2 },
  ];
  const devices = [{ id: 1, siteId: 9, modelId, connectedAutomations }];
  const data = [...[129, 131, 2, 130, 144].map((id) => ({ id })), { id: 260, bvqItemId: 2 }];
  act(() => {
    store.dispatch(installationsActions.addInstallation({ id: 9, isLocal: true, devices } as Installation));
    store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_AUTOMATION_COMMANDS}/fulfilled`, payload: { id: 1, data } });
    store.dispatch(settingsActions.setCurrentWifiSsid('QIRO_KEY_0042'));
    store.dispatch(installationsActions.setSelectedBoard({ automationId: 1, keySsid: 'QIRO_KEY_0042' }));
  });
  return seen;
};

test.each([
  { of: 'a gate', modelId: GATE, ids: [129, 2, 144, 131, 130] },
  { of: 'a board with connected automations', modelId: KDO, ids: [129, 2, 144, 1024, 131, 130] },
  { of: 'an automation connected to a board', modelId: KDO, bvqItemId: 2, ids: [260] },
])('the commands of $of are $ids, in this order', ({ modelId, bvqItemId, ids }) => {
  expect(commandsOf(modelId, bvqItemId).commands.map(({ id }) => id)).toEqual(ids);
});

test('a command goes to the connected automation by its number, not its place, and once for two presses', async () => {
  const sent = jest.spyOn(boardServices, 'executeCommand').mockResolvedValue({ Success: true } as never);
  const { executeAutomationCommand } = commandsOf(KDO, 2);
  await act(() => Promise.all([executeAutomationCommand(260), executeAutomationCommand(260)]));
  expect(sent.mock.calls).toEqual([[260, 1, 5]]);
});
