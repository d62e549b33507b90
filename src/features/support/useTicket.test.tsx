import { act, screen } from '@testing-library/react-native';
import { ticketsApi } from '../../api';
import { installationsActions } from '../../domain/installations';
import type { Ticket } from '../../domain/records/tickets';
import { i18n } from '../../i18n/i18n';
import { openScreen } from '../../testing/openScreen';
import { useTicket } from './useTicket';

i18n.changeLanguage('en');

const SITE = 10;

let askForSupport = async (_siteId: number) => {};

const Asking = () => {
  askForSupport = useTicket({ navigation: { navigate: () => {} } }).onAskSupportPress;
  return null;
};

test.each<{ cloud: string; requests?: Ticket[]; shows: string[] }>([
  {
    cloud: 'lists an open request',
    requests: [{ id: 1, siteId: SITE, flagClosed: false }],
    shows: ['REQUEST_ALREADY_OPEN'],
  },
  { cloud: 'lists no request', requests: [], shows: ['NO_TECHNICIAN_ASSOCIATED'] },
  { cloud: 'does not list the requests', shows: [] },
])('asking for support before the requests are fetched shows the drawers $shows if the cloud $cloud', async (row) => {
  const { requests, shows } = row;
  jest.spyOn(ticketsApi, 'getTickets').mockResolvedValueOnce({ success: !!requests, data: requests ?? [] } as never);
  const { store } = openScreen(<Asking />);
  act(() => void store.dispatch(installationsActions.addInstallation({ id: SITE, name: 'Villa', technicianId: 3 })));
  await act(() => askForSupport(SITE));
  const drawers = ['REQUEST_ALREADY_OPEN', 'NO_TECHNICIAN_ASSOCIATED'] as const;
  const shown = drawers.filter((name) => screen.queryByText(i18n.t(`${name}.TITLE`)));
  expect(shown).toEqual(shows);
});
