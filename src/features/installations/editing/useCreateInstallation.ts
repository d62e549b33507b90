import { useRef } from 'react';
import { getUserInfo } from '../../../account/auth.selectors';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { Connection } from '../../../domain/enumerations/connection';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { createNewInstallation } from '../../../domain/installations/newInstallation';
import type { DeviceModelEntry } from '../../../domain/records/devices';
import { useChooseQiroKeyType } from '../../../local/connectionType/useChooseQiroKeyType';
import { installationsAsync } from '../../../operations/installations';
import type { Place } from '../../../operations/installations/siteRequest';
import { useLeaveNewInstallation } from '../useGiveUpInstallation';
import { useSelectedInstallation } from '../useSelectedInstallation';

type Navigation = MainStackProps<MainStackScreen.MODIFY_INSTALLATION>['navigation'];

/** Creates an installation: a connected one at once, a local one only after a board has answered through the KEY. */
export const useCreateInstallation = (form: Place, navigation: Navigation) => {
  const { dispatch, getState } = useAppStore();
  const openSupportTab = useSupportTab();
  const leaveNewInstallation = useLeaveNewInstallation();
  const { fetchInstallations } = useSelectedInstallation();
  const createdId = useRef<number>(undefined);
  const findCreated = () =>
    createdId.current === undefined
      ? undefined
      : installationsSelectors.getInstallationById(getState(), createdId.current);

  const addLocalInstallation = (model?: DeviceModelEntry) => {
    const userId = getUserInfo(getState())?.id;
    if (userId === undefined) return;
    const installation = createNewInstallation(
      userId,
      form,
      true,
      true,
      installationsSelectors.getInstallations(getState()),
    );
    dispatch(installationsActions.addInstallation(installation));
    navigation.replace(MainStackScreen.RESULTS_STACK, {
      screen: ResultsStackScreen.RESULT_CONNECTION_PAIR_LOCAL_QIRO_KEY,
      params: { isNewInstallation: true, siteId: installation.id, autodetected: !!model, model },
    });
  };

  const scanGateway = () => {
    const siteId = createdId.current;
    if (siteId !== undefined)
      navigation.navigate(MainStackScreen.SCAN_QR_CODE_GATEWAY, { isNewInstallation: true, siteId });
  };

  const { onChooseConnectionTypeCardPress } = useChooseQiroKeyType({
    onPressNeedAssistance: openSupportTab,
    onAutoDetectSuccess: addLocalInstallation,
    onCheckCameraPermissionSuccess: scanGateway,
  });

  return {
    createLocal: () => void onChooseConnectionTypeCardPress(Connection.LOCAL),
    /** Throws when the cloud refuses the installation. */
    createConnected: async () => {
      // A user who closed the camera's drawer is back on the form, and the installation already exists. It may have been
      // deleted meanwhile: on another phone, or by a request whose answer was lost.
      if (findCreated()) await fetchInstallations();
      const held = findCreated();
      const saving = held
        ? dispatch(installationsAsync.editConnectedInstallation({ ...form, siteId: held.id }))
        : dispatch(installationsAsync.createInstallation(form));
      createdId.current = (await saving.unwrap()).id;
      onChooseConnectionTypeCardPress(Connection.CONNECTED);
    },
    /** Gives up a connected installation that was already created. */
    discardAnd: (goBack: () => void) => {
      const created = findCreated();
      return created ? leaveNewInstallation(created.id, goBack) : goBack();
    },
  };
};
