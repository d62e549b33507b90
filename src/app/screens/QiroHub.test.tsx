/*
 * Renders the real tab stack once per role and walks through the cards of the tools tab. The role
 * is put into the store first, since it decides which cards appear. Each card is then pressed, its
 * route compared with the table, and the screen closed again before the next one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserRole } from '../../domain/people';
import { openScreen } from '../../testing/openScreen';
import { BottomTabStack } from '../navigation/BottomTabStack';

/**
 * Each entry holds the card's text, the route's name and the route's parameters.
 */
const FIRMWARE = ['Update and firmware list', 'FirmwareStack', { screen: 'FirmwareUpgrade' }];
const BUS = ['BUS consumption calculation', 'BusConsumptionCalculation', undefined];
const USERS = ['View exported user list', 'ExportImportBUListStack', { screen: 'ShowExportedBuList', params: {} }];
const SYNC = ['Synchronise data', 'UserProfileStack', { screen: 'LocalDataSyncStatus' }];

test.each([
  {
    role: 'technician',
    id: UserRole.TECHNICIAN,
    cards: [
      FIRMWARE,
      ['Transfer history', 'TransferRequestsHistory', undefined],
      BUS,
      [
        'VYK configurator',
        'Webview',
        { title: 'VYK configurator', link: expect.stringContaining('?step=vyk-config'), incognito: true },
      ],
      [
        'See standard configurations',
        'BackupConfigurationStack',
        { screen: 'ShowBackupConfiguration', params: { type: 'CONFIGURATION' } },
      ],
      USERS,
      SYNC,
    ],
  },
  { role: 'user', id: UserRole.USER, cards: [FIRMWARE, BUS, SYNC, USERS] },
])('each tool of a $role opens its screen', ({ id, cards }) => {
  const { store, navigation } = openScreen(<BottomTabStack />);
  act(() => {
    // Imitates a finished request for the user's data, so the role reaches the store without a
    // server.
    store.dispatch({ type: 'auth/fetch-user-info/fulfilled', payload: { id: 1, roles: [{ id }] } });
  });
  fireEvent.press(screen.getByRole('tab', { name: 'Tools' }));
  // The lookahead leaves out the header's buttons, so the length counts cards alone.
  const buttons = screen.getAllByRole('button', { name: /^(?!Notifications|User profile)/ });
  expect(buttons).toHaveLength(cards.length);

  cards.forEach(([text, name, params], position) => {
    expect(buttons[position]).toHaveTextContent(text as string);
    fireEvent.press(buttons[position]);
    // A quick second press has no effect.
    fireEvent.press(buttons[position]);
    expect(navigation.getCurrentRoute()).toMatchObject({ name, params });
    // One step back must reach the hub. Had the second press stacked another screen, this would
    // land on the first copy and the name below would differ.
    act(() => navigation.goBack());
    expect(navigation.getCurrentRoute()?.name).toBe('QiroHub');
  });
});
