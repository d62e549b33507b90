/*
 * Drives the form that changes the name and model of a stored remote control. On mount, the stored
 * values are copied into the accessory data, and the form works on that copy. Saving sends both
 * values together and replaces this screen with the result page, while a failure opens an error
 * drawer whose retry button saves again.
 */
import { useEffect, useEffectEvent } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useDrawerError } from '../../../app/toasts/useDrawerError';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { error } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import { useAccessory } from './useAccessory';
import { useChooseTransmitterModelDrawer } from './useChooseTransmitterModelDrawer';

export const useEditGroupTransmitter = ({
  navigation,
  route,
}: MainStackProps<MainStackScreen.EDIT_GROUP_TRANSMITTER>) => {
  const { deviceId, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { data, helpers } = useAccessory(deviceId);
  const { group, model, name, setName, transmitterInfo } = data;
  const { openChooseModelDrawer } = useChooseTransmitterModelDrawer(deviceId, group);
  const { closeDrawer, setError, showDrawerWithCallbacks } = useDrawerError({
    buttonOne: { name: t('GLOBAL.RETRY'), callback: () => closeDrawer().then(() => saveAgain()) },
  });

  const prepare = useEffectEvent(() => {
    setName(group?.name ?? '');
    helpers.setAccessoryData('typeDescription', group?.typeDescription ?? '');
  });
  // Runs once, on mount. Copying the stored values again later would overwrite what the user has
  // entered.
  useEffect(() => prepare(), []);

  const save = async () => {
    if (!name || !model) return;
    setLoader(true);
    try {
      const info = { name, typeDescription: model };
      // `unwrap` throws if the request was rejected. Without it, a failed save would also lead to
      // the result page.
      await dispatch(installationsAsync.editTransmitterGroup({ automationId: deviceId, info })).unwrap();
      navigation.replace(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.MODIFY_GROUP,
        params: { deviceId, impersonificationUser },
      });
    } catch (failure) {
      error({ file: 'edit-group-transmitters', functionName: 'onButtonPress' }, failure);
      setError(failure as ThunkError);
      showDrawerWithCallbacks();
    } finally {
      setLoader(false);
    }
  };
  // An effect event sees the latest render, so a retry sends the name and model as they are now,
  // not as they were when the drawer was set up.
  const saveAgain: () => unknown = useEffectEvent(save);

  return {
    name,
    setName,
    model: model ?? group?.typeDescription,
    chooseModel: transmitterInfo && openChooseModelDrawer,
    save,
  };
};
