/*
 * Checks where cancelling leads when the same number identifies a gateway and a local
 * installation. `Form` runs the hook inside a real navigation tree and hands its abort handler out
 * through `cancel`; the test then fills the store, calls the handler and looks at the parameters
 * of the route that is open.
 */
import { useNavigation } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { installationsActions } from '../../../domain/installations';
import { openScreen } from '../../../testing/openScreen';
import { useManualConfiguration } from './useManualConfiguration';

/**
 * Also used as the id of the local installation 'Barn', so that only `isLocalInstallation` can
 * tell the two apart.
 */
const GATEWAY = 5;
const ITS_SITE = 50;

/**
 * Replaced on each render of `Form`, so the test calls the handler of the latest render.
 */
let cancel = async () => {};

const Form = ({ isLocalInstallation }: { isLocalInstallation?: boolean }) => {
  // `isNewInstallation` makes the hook rebuild the stack instead of going back.
  const route = { params: { deviceId: GATEWAY, isNewInstallation: true, isLocalInstallation } };
  const props = {
    route,
    navigation: useNavigation(),
  } as unknown as MainStackProps<MainStackScreen.MANUAL_CONFIGURATION>;
  cancel = useManualConfiguration(props).onPressAbort;
  return null;
};

test.each([
  { parent: 'a gateway', isLocalInstallation: undefined, leadsTo: ITS_SITE },
  { parent: 'a local installation with the id of a gateway', isLocalInstallation: true, leadsTo: GATEWAY },
])('cancelling a new automation below $parent opens its installation', async ({ isLocalInstallation, leadsTo }) => {
  const { store, navigation } = openScreen(<Form isLocalInstallation={isLocalInstallation} />);
  // The store is filled after the first render. `act` lets `Form` render again, and only then does
  // `cancel` know the installation.
  act(() => {
    const devices = [{ id: GATEWAY, siteId: ITS_SITE, categoryId: 1 }];
    store.dispatch(installationsActions.addInstallation({ id: ITS_SITE, name: 'Villa', devices }));
    store.dispatch(installationsActions.addInstallation({ id: GATEWAY, name: 'Barn', isLocal: true, devices: [] }));
  });
  // The arrow function reads `cancel` at this moment rather than passing on an earlier handler.
  await act(() => cancel());
  expect(navigation.getCurrentRoute()?.params).toEqual({ siteId: leadsTo });
});
