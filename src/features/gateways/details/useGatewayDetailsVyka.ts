/*
 * Maps each card press to a list of fetches and a target screen, and lets `fetchAndOpen` run the
 * list and navigate. The handlers go into `useGatewayDetailsVykaConfig`, whose menus are what this
 * hook returns. The results of the fetches are not used here: the screens get route parameters
 * only. Adding a module or a device bypasses `fetchAndOpen`.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader } from '../../../ui';
import { vykaAsync } from '../../accesscontrol/data';
import { usePlanning } from '../../accesscontrol/planning/usePlanning';
import type { VykaStackParams } from '../../accesscontrol/routes';
import { fetchFwUpdateAvailability } from '../../firmware/firmwares.thunks';
import { useAddNewDeviceDrawer } from '../addDevice/useAddNewDeviceDrawer';
import type { GatewayContext } from './details.types';
import { useGatewayDetailsVykaConfig } from './useGatewayDetailsVykaConfig';

/** The actions of an access-control gateway's cards: each fetches the data of a screen, then opens it. */
export const useGatewayDetailsVyka = ({
  navigation,
  device,
  impersonificationUser,
  closeDrawer,
  canAddNewDevice,
}: GatewayContext & { closeDrawer: () => void }) => {
  const gatewayId = device.id;
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();
  const { refreshRules, fetchTimeslicesAndSpecialPeriods } = usePlanning({ deviceId: gatewayId });
  const { openAddDeviceDrawer } = useAddNewDeviceDrawer({ navigation, deviceId: gatewayId, impersonificationUser });

  const params = { device, impersonificationUser };
  const setUpParams = { ...params, isNewInstallation: false };
  // The default `{}` covers a failure that is `undefined`. Without it, destructuring would throw
  // inside the catch block of `fetchAndOpen`, and the loader would stay on.
  const tellFailure = ({ code, message }: ThunkError = {}) => openErrorToast(code, message);

  // A dispatched thunk resolves even when it was rejected. `unwrap` makes the promise reject, and
  // only that lets `fetchAndOpen` stop and report the failure.
  const fetchModules = () => dispatch(vykaAsync.fetchModules({ gatewayId })).unwrap();
  const fetchUpdates = () => dispatch(fetchFwUpdateAvailability({ deviceId: gatewayId })).unwrap();
  const fetchUnits = () => dispatch(vykaAsync.fetchUnits({ gatewayId })).unwrap();
  const fetchContacts = () => dispatch(vykaAsync.fetchContacts({ gatewayId })).unwrap();
  const fetchTones = () => dispatch(vykaAsync.fetchTones({ gatewayId })).unwrap();
  const fetchKeypads = () => dispatch(vykaAsync.fetchKeypads({ gatewayId })).unwrap();
  const fetchTags = () => dispatch(vykaAsync.fetchTags({ gatewayId })).unwrap();
  // Unlike the thunks above, the planning calls receive `tellFailure` themselves. The loop in
  // `fetchAndOpen` stops only if their promise rejects, not because `tellFailure` was called.
  const fetchRules = () => refreshRules(undefined, tellFailure);
  const fetchTimeslices = () => fetchTimeslicesAndSpecialPeriods(undefined, tellFailure);

  /** After the first failure nothing more is fetched, and the screen opens with what is in the store. */
  const fetchAndOpen = async (fetches: (() => Promise<unknown>)[], target: NavigatorScreenParams<VykaStackParams>) => {
    setLoader(true);
    try {
      // One fetch at a time: if `fetchUpdates`, the second of four for the module screen, rejects,
      // `fetchUnits` and `fetchContacts` never start.
      for (const fetch of fetches) await fetch();
    } catch (failure) {
      tellFailure(failure as ThunkError);
    }
    // Reached after success and failure alike, because the catch block does not rethrow.
    setLoader(false);
    navigation.navigate(MainStackScreen.VYKA_STACK, target);
  };

  return useGatewayDetailsVykaConfig(
    {
      onModuleManagerPress: () =>
        fetchAndOpen([fetchModules, fetchUpdates, fetchUnits, fetchContacts], {
          screen: VykaStackScreen.MODULE_MANAGEMENT,
          params: setUpParams,
        }),
      onToneDTMFPress: () =>
        fetchAndOpen([fetchTones], { screen: VykaStackScreen.MANAGE_TONE_DTMF, params: setUpParams }),
      onKeyboardPress: () => fetchAndOpen([fetchKeypads], { screen: VykaStackScreen.KEYPAD_MANAGEMENT, params }),
      onManagmentCardPress: () => fetchAndOpen([fetchTags], { screen: VykaStackScreen.TAG_MANAGEMENT, params }),
      onAdressBookPress: () => fetchAndOpen([fetchContacts], { screen: VykaStackScreen.CONTACT_MANAGEMENT, params }),
      onUnitManagmetPress: () =>
        fetchAndOpen([fetchUnits, fetchContacts], { screen: VykaStackScreen.UNIT_MANAGEMENT, params }),
      onAccessRulesPress: () => fetchAndOpen([fetchRules], { screen: VykaStackScreen.RULES_MANAGEMENT, params }),
      // Time slices and special periods share this handler and its fetch; `type` tells the screen
      // which of the two was pressed.
      onTimeSlicesPress: (type) =>
        fetchAndOpen([fetchTimeslices], { screen: VykaStackScreen.TIMESLICES_MANAGEMENT, params: { ...params, type } }),
      onPressAddModules: () => {
        closeDrawer();
        navigation.navigate(MainStackScreen.VYKA_STACK, { screen: VykaStackScreen.MODULE_ADD, params: setUpParams });
      },
      onPressAddDevice: openAddDeviceDrawer,
    },
    canAddNewDevice,
  );
};
