/*
 * Confirms the new name of a group and keeps the store's selected group in step with it.
 * `useRefreshedGroup` supplies the group: its value on the first render goes into the store, and
 * its current value goes to the details page with the button.
 */
import { useEffect, useState } from 'react';
import { installationsActions } from '../../domain/installations';
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { useAppDispatch } from '../storeHooks';
import { SuccessPage } from './SuccessPage';
import { useRefreshedGroup } from './useRefreshedGroup';

/** The result page for a renamed remote control. */
export const ModifyGroupResult = ({ route, navigation }: ResultsStackProps<ResultsStackScreen.MODIFY_GROUP>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { deviceId, impersonificationUser } = route.params;
  const group = useRefreshedGroup(deviceId);
  // State keeps the first value, so later refreshes do not select the group again. Without a group
  // on arrival nothing is selected.
  const [groupOnArrival] = useState(group);

  useEffect(() => {
    if (groupOnArrival) dispatch(installationsActions.setSelectedTransmitterGroup(groupOnArrival));
  }, [dispatch, groupOnArrival]);

  return (
    <SuccessPage
      title={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_MODIFY_GROUP')}
      subtitle={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_MODIFY_GROUP_DESCRIPTION')}
      textButton={t('GLOBAL.CONTINUE')}
      onPress={() =>
        navigation.navigate(MainStackScreen.TRANSMITTER_DETAILS, { deviceId, group, impersonificationUser })
      }
    />
  );
};
