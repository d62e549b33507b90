/*
 * Shows installation components that expect a Redux store and a navigation context. The page
 * supplies both: a store with the installations and auth slices, and a navigation object that
 * reports itself as focused and whose addListener hands back a function to unsubscribe with.
 * Constants at module level feed the headers, while the drawers open in the bottom sheet and the
 * search sample keeps its result in local state.
 */
import { NavigationContext } from '@react-navigation/native';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { authInitialState } from '../../src/account';
import { DeviceTypeHeader } from '../../src/domain/enumerations/devices';
import { TaskState, TaskType } from '../../src/domain/enumerations/tasks';
import { installationsInitialState } from '../../src/domain/installations';
import { InsertPassword } from '../../src/features/automations/password/InsertPassword';
import {
  DeleteInstallationAndDevices,
  DeviceToDelete,
} from '../../src/features/installations/DeleteInstallationAndDevices';
import { InstallationHeader } from '../../src/features/installations/InstallationHeader';
import { ButtonText, Text, useBottomSheet } from '../../src/ui';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * The slice names are the paths under which selectors look up the state, so they must stay
 * installations and auth. Both imported values are passed in the place of reducers, despite their
 * names.
 */
const store = configureStore({
  reducer: combineReducers({ installations: installationsInitialState, auth: authInitialState }),
});

/** Stands in for the screen's navigator. */
const shownScreen = { isFocused: () => true, addListener: () => nothing } as never;

const installation = { id: 1, name: `Wohnanlage ${LONG_WORD}`, description: SENTENCE };
/**
 * It carries no status; the header sample that shows a running task adds one by spreading this
 * object.
 */
const task = { id: 1, type: TaskType.SYNC_BOARDUSERS, progress: 40, endedAt: null };
/**
 * The id is the same TaskState.RUNNING that the running sample uses as its status, so the status
 * has a matching entry in this list.
 */
const taskStates = [{ id: TaskState.RUNNING, name: 'RUNNING', description: 'In Bearbeitung' }];
const names = ['Anna', 'Johanna', 'Peter'].map((name) => ({ name }));

/**
 * Offers one button per drawer. Needs a BottomSheetProvider above it, since opening and closing go
 * through useBottomSheet.
 */
const Drawers = () => {
  const { open, close } = useBottomSheet();
  // The password check resolves to false for any input, so the drawer can be tried in its rejected
  // state; onPasswordOK would close the sheet.
  const password = { deviceId: 1, tryPasswordForDevice: async () => false, onPasswordOK: close };
  // A key here becomes the button's label, its React key and the title of the sheet.
  const drawers = {
    Delete: (
      <DeleteInstallationAndDevices
        deviceType={DeviceToDelete.INSTALLATION}
        deviceId={1}
        closeAction={close}
        customAction={async () => {}}
        additionalInfo={SENTENCE}
      />
    ),
    InsertPassword: <InsertPassword {...password} textButton="Anmelden" secondButtonPress={close} />,
  };

  // The drawer gets its own Provider, so it reads this page's store wherever the sheet mounts its
  // content. The store that Gallery puts around everything has only a settings slice.
  return Object.entries(drawers).map(([name, drawer]) => (
    <ButtonText
      key={name}
      variant="secondary"
      onPress={() => open({ title: name, content: <Provider store={store}>{drawer}</Provider> })}
    >
      {name}
    </ButtonText>
  ));
};

/**
 * Prints the names that the header's search reports, which makes the filter visible. Before any
 * search the line reads "Anna, Johanna, Peter". The cast is not checked at run time: the reported
 * entries must have a name, or the join prints blanks.
 */
const SearchingHeader = () => {
  const [found, setFound] = useState(names);
  return (
    <>
      <InstallationHeader
        title="Sender"
        description="3 Sender"
        type={DeviceTypeHeader.Transmitter}
        transmitters={names}
        onSearch={(transmitters) => setFound(transmitters as typeof names)}
      />
      <Text>{found.map(({ name }) => name).join(', ')}</Text>
    </>
  );
};

/**
 * Entries are spread after onPressBack, so one of them may replace that handler. The percentage is
 * given twice, as the number 40 and as the finished text '40 %'; keep the two equal.
 */
const HEADERS: ComponentProps<typeof InstallationHeader>[] = [
  { installation, hasDots: nothing },
  { title: 'Garage', isLocal: true, progressPercentage: 40, totalPercentage: '40 %' },
  {
    title: 'Schiebetor',
    subDescription: 'Details zum Antrieb',
    automationDetails: {
      totalManeuvers: 0,
      fwVersion: '1.9.4',
      bvqAddress: 1,
      productName: LONG_WORD,
      boardProductName: 'KDO24',
      type: 'Schiebetor',
    },
    showSyncBoardUsersTask: true,
    syncBoardUsersProps: { taskStates, task: { ...task, status: TaskState.RUNNING } },
  },
  {
    title: 'Schranke',
    showSyncBoardUsersTask: true,
    syncBoardUsersProps: { taskStates, needSync: true, createTask: async () => {} },
  },
];

/** Components that several features share. */
export const Installations = () => (
  <Provider store={store}>
    <NavigationContext.Provider value={shownScreen}>
      <Section name="InstallationHeader">
        {HEADERS.map((header) => (
          <InstallationHeader key={header.title} onPressBack={nothing} {...header} />
        ))}
        <SearchingHeader />
      </Section>
      <Section name="Drawers">
        <Drawers />
      </Section>
    </NavigationContext.Provider>
  </Provider>
);
