/*
 * Runs the support handler of `useTicket` inside a screen opened with `openScreen`, with the two
 * cloud calls replaced by spies. Each row sets what the cloud answers, puts one user and one
 * installation in the store, asks for support and compares the drawer titles on screen with the
 * expected ones. A second test sets a Wi-Fi name first and checks that the tickets are not
 * requested at all.
 */
import { act, screen } from '@testing-library/react-native';
import { authAsync } from '../../account';
import { ticketsApi, userApi } from '../../api';
import { settingsActions } from '../../app/settings';
import { installationsActions } from '../../domain/installations';
import type { Technician } from '../../domain/records/people';
import type { Ticket } from '../../domain/records/tickets';
import { i18n } from '../../i18n/i18n';
import { openScreen } from '../../testing/openScreen';
import { useTicket } from './useTicket';

i18n.changeLanguage('en');

const SITE = 10;

/**
 * `Asking` replaces this on each render, so a test can call the handler of the latest render from
 * outside React. `openScreen` therefore has to come before the call.
 */
let askForSupport = async (_siteId: number) => {};

const Asking = () => {
  askForSupport = useTicket({ navigation: { navigate: () => {} } }).onAskSupportPress;
  return null;
};

test.each<{ cloud: string; requests?: Ticket[]; technicians?: Technician[]; shows: string[] }>([
  {
    cloud: 'lists an open request',
    requests: [{ id: 1, siteId: SITE, flagClosed: false }],
    shows: ['REQUEST_ALREADY_OPEN'],
  },
  { cloud: 'lists no request and no technician', requests: [], technicians: [], shows: ['NO_TECHNICIAN_ASSOCIATED'] },
  { cloud: 'lists the technician', requests: [], technicians: [{ id: 3, technicianCode: 'TK48R2QX' }], shows: [] },
  { cloud: 'does not list the requests', shows: [] },
  { cloud: 'does not list the technicians', requests: [], shows: [] },
])('asking for support before the lists are fetched shows the drawers $shows if the cloud $cloud', async (row) => {
  const { requests, technicians, shows } = row;
  // An omitted list stands for a failed answer and an empty one for a success: `answer(undefined)`
  // gives `success: false`, while `answer([])` gives `success: true`, because an empty array is
  // truthy.
  const answer = (data?: unknown[]) => ({ success: !!data, data: data ?? [] }) as never;
  jest.spyOn(ticketsApi, 'getTickets').mockResolvedValue(answer(requests));
  jest.spyOn(userApi, 'fetchTechnicianList').mockResolvedValue(answer(technicians));
  const { store } = openScreen(<Asking />);
  act(() => void store.dispatch(authAsync.fetchUserInfo.fulfilled({ id: 2 }, '', '')));
  act(() => void store.dispatch(installationsActions.addInstallation({ id: SITE, name: 'Villa', technicianId: 3 })));
  await act(() => askForSupport(SITE));
  const drawers = ['REQUEST_ALREADY_OPEN', 'NO_TECHNICIAN_ASSOCIATED'] as const;
  const shown = drawers.filter((name) => screen.queryByText(i18n.t(`${name}.TITLE`)));
  expect(shown).toEqual(shows);
});

test('asking for support on the Wi-Fi of a device does not wait for the cloud', async () => {
  // Forgets calls that the rows above may have left on the same spy, as the check below counts
  // them.
  const request = jest.spyOn(ticketsApi, 'getTickets').mockClear();
  const { store } = openScreen(<Asking />);
  act(() => void store.dispatch(settingsActions.setCurrentWifiSsid('QIRO_KEY_0042')));
  await act(() => askForSupport(SITE));
  expect(request).not.toHaveBeenCalled();
});
