/*
 * Checks the exact link that `openSmsUrl` hands to the phone, and what the buttons of the
 * connection screen do. The screen tests go through `open`, which renders with a fake navigation,
 * fills the store with sites and returns the navigation mocks. Deletions are caught at the HTTP
 * client's adapter, so the code above it runs for real.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { qiroHttpClient } from '../../../api/httpClients';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { installationsActions } from '../../../domain/installations';
import type { Installation } from '../../../domain/records/installations';
import { openScreen } from '../../../testing/openScreen';
import type { VykaStackProps } from '../routes';
import { ChooseModeConnect } from './ChooseModeConnect';
import { openSmsUrl, smsTextOf } from './configurationSms';

// `escaped` leaves spaces and line breaks alone, so the `%20` and `%0A` expected here are added
// after it, without escaping `%26` a second time.
test.each([
  { apn: ' My apn', server: '', link: 'sms:+39333&body=APN:%20My%20apn' },
  { apn: 'a&b#c+100%?', server: 'dev', link: 'sms:+39333&body=APN:a%26b%23c%2B100%25%3F%0ASERVER:dev' },
])('the SMS link of an iPhone contains the whole APN "$apn", escaped', async ({ apn, server, link }) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openSmsUrl('+39333', smsTextOf(apn, server));
  expect(openURL).toHaveBeenLastCalledWith(link);
});

describe('the choice of the connection', () => {
  type Props = VykaStackProps<VykaStackScreen.CHOOSE_MODE_CONNECT>;
  const GATEWAY = 11;
  const siteOf = (id: number, gatewayIds: number[]) =>
    ({
      id,
      name: `Site ${id}`,
      devices: gatewayIds.map((gatewayId) => ({ id: gatewayId, siteId: id, keyCode: 'KC11', categoryId: 1 })),
      devicesTree: { Id: 0, Children: gatewayIds.map((Id) => ({ Id, SiteId: id, CategoryId: 1, Children: [] })) },
    }) as unknown as Installation;

  const open = (isNewInstallation: boolean, ...sites: Installation[]) => {
    const navigation = { navigate: jest.fn(), goBack: jest.fn() };
    const props = { navigation, route: { params: { deviceId: GATEWAY, isNewInstallation } } } as unknown as Props;
    const { store } = openScreen(<ChooseModeConnect {...props} />);
    // The sites arrive after the first render; `act` lets the screen's selectors see them before a
    // button is pressed.
    act(() => sites.forEach((site) => void store.dispatch(installationsActions.addInstallation(site))));
    return navigation;
  };

  test('continues by SMS and ignores "With QIRO Key"', () => {
    const { navigate } = open(false, siteOf(100, [GATEWAY]));
    fireEvent.press(screen.getByText('With QIRO Key'));
    fireEvent.press(screen.getByText('By SMS'));
    // `toEqual` passes over undefined values, so `gatewayInfo` and `impersonificationUser` need no
    // mention. A press on the key button that navigated would add a call to the list.
    expect(navigate.mock.calls).toEqual([
      ['OnboardingFirstStep', { keycode: 'KC11', siteId: 100, needToResetToDefault: false, isNewInstallation: false }],
    ]);
  });

  test.each([
    { isNew: true, deleted: '/sites/100' },
    { isNew: false, deleted: '/devices/11' },
  ])(
    "deletes $deleted when cancelled, never the site with the gateway's id, and closes even if that fails",
    async ({ isNew, deleted }) => {
      const requests: string[] = [];
      qiroHttpClient.defaults.adapter = ({ method, url }) => {
        requests.push(`${method} ${url}`);
        return Promise.reject(new Error('Network Error'));
      };
      // Site 11 has the gateway's id but no devices; the gateway is in site 100. Deleting a site
      // by the gateway's id would ask for `/sites/11`.
      const { goBack } = open(isNew, siteOf(GATEWAY, []), siteOf(100, [GATEWAY]));
      fireEvent.press(screen.getByText('Cancel'));
      // The async `act` waits for the refused deletion, after which `goBack` is called.
      await act(async () => fireEvent.press(screen.getByText('Cancel setup')));
      expect(requests).toEqual([`delete ${deleted}`]);
      expect(goBack).toHaveBeenCalledTimes(1);
    },
  );
});
