/*
 * Tests the hook that covers a device's screens during a restore, with a real store and navigation
 * around a component that renders nothing itself. A test first navigates to a screen and then puts
 * a task into the store, which makes the hook decide whether to open or close its sheet. The table
 * checks which screens, modes and task types lead to a cover; the two tests after it follow the
 * sheet's text through a restore and the way back to the installation.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { TaskState, TaskType } from '../../../domain/enumerations/tasks';
import { installationsActions } from '../../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import { openScreen } from '../../../testing/openScreen';
import { useCheckInstallationTask } from './useCheckInstallationTask';

const SITE = 100;
const GATE = 12;

/**
 * Stands in for the installation's screen, which runs the hook in the app. It renders null, so the
 * texts that the tests find come from elsewhere, such as the sheet.
 */
const Watch = () => {
  useCheckInstallationTask({ siteId: SITE, navigation: useNavigation<MainStackNavigation>() });
  return null;
};

const open = () => {
  const { store, navigation } = openScreen(<Watch />);
  const go = (name: MainStackScreen, params: object) =>
    act(async () => navigation.dispatch(CommonActions.navigate(name, params)));
  // Dispatches the fulfilled action of the task request directly, so the reducer handles the tasks
  // as if the cloud had just answered. Only the status has to be given; the rest describes a
  // backup restore on GATE.
  const restore = (status: TaskState, type = TaskType.RESTORE_BACKUP, deviceId = GATE) =>
    act(async () => {
      // The id stays 1, so repeated calls describe one task that moves through its states. The
      // progress of 40 is what the test below reads as "( 40% )".
      const tasks = [{ id: 1, siteId: SITE, deviceId, type, status, progress: 40, endedAt: null }];
      store.dispatch({ type: `${INSTALLATION_ACTIONS.GET_TASKS}/fulfilled`, payload: { siteId: SITE, tasks } });
    });
  return { store, navigation, go, restore };
};

/**
 * The button's text serves as the sign that the sheet is open.
 */
const isCovered = () => screen.queryByText('Back to installation') !== null;

test.each([
  {
    label: 'a restore covers the details of its automation',
    front: MainStackScreen.AUTOMATION_DETAILS,
    params: { deviceId: GATE },
    covered: true,
  },
  {
    label: 'a restore covers the quick setup of its automation',
    front: MainStackScreen.QUICK_SETUP,
    params: { automationId: GATE },
    covered: true,
  },
  {
    label: 'a restore does not cover another automation',
    front: MainStackScreen.AUTOMATION_DETAILS,
    params: { deviceId: 13 },
    covered: false,
  },
  {
    label: 'a restore does not cover the installation',
    front: MainStackScreen.INSTALLATION_DETAILS,
    params: { deviceId: GATE },
    covered: false,
  },
  {
    label: 'a restore covers nothing in read-only mode',
    front: MainStackScreen.AUTOMATION_DETAILS,
    params: { deviceId: GATE },
    readOnly: true,
    covered: false,
  },
  {
    label: 'a synchronisation covers nothing',
    front: MainStackScreen.AUTOMATION_DETAILS,
    params: { deviceId: GATE },
    type: TaskType.SYNC_BOARDUSERS,
    covered: false,
  },
])('$label', async ({ front, params, type, readOnly, covered }) => {
  // The case of the installation's own screen passes the id of the restored device too, so it
  // shows that the screen's name alone keeps the cover away.
  const { store, go, restore } = open();
  await go(front, params);
  // Comes before the restore, so that the hook already finds the mode switched on when the task
  // arrives.
  if (readOnly) act(() => void store.dispatch(installationsActions.setReadOnlyMode(true)));
  // Cases without a type pass undefined, which selects the default, a backup restore.
  await restore(TaskState.RUNNING, type);
  expect(isCovered()).toBe(covered);
});

test('the sheet over a device shows the progress of its restore and closes when the restore ends', async () => {
  const { go, restore } = open();
  await go(MainStackScreen.AUTOMATION_DETAILS, { deviceId: GATE });
  await restore(TaskState.PENDING);
  expect(screen.getByText('Restoring backup...')).toBeTruthy();
  expect(screen.getByText('Waiting...')).toBeTruthy();
  // A changed type must also change the title of the sheet that is already open.
  await restore(TaskState.RUNNING, TaskType.RESTORE_TEMPLATE);
  expect(screen.getByText('Importing standard configuration')).toBeTruthy();
  expect(screen.getByText('( 40% ) In progress...')).toBeTruthy();
  await restore(TaskState.OK);
  expect(isCovered()).toBe(false);
});

test('"Back to installation" closes the sheet and leaves only the installation above the tabs', async () => {
  const { go, restore, navigation } = open();
  await go(MainStackScreen.AUTOMATION_DETAILS, { deviceId: GATE });
  await restore(TaskState.RUNNING);
  await act(async () => void fireEvent.press(screen.getByText('Back to installation')));
  expect(isCovered()).toBe(false);
  // toMatchObject compares the length of an array as well, so this also proves that the
  // automation's screen is gone from the stack.
  expect(navigation.getRootState()?.routes).toMatchObject([
    { name: 'BottomTabStack' },
    { name: 'InstallationDetails', params: { siteId: SITE } },
  ]);
});
