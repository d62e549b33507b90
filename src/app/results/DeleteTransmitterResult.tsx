/*
 * Reports the deletion of board users, then leads to the place where the user can go on. The error
 * held for transmitters decides the outcome, while the selected transmitter and the selected group
 * in the store decide the next screen. That is the group's details if the button belongs to the
 * group and the group still has buttons, and the transmitter list otherwise.
 */
import { installationsSelectors } from '../../domain/installations';
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { useAppSelector } from '../storeHooks';
import { DeletionResult } from './DeletionResult';
import { useBoardUsersRefresh } from './useBoardUsersRefresh';
import { useDeletionOutcome } from './useDeletionOutcome';

/** The result page for the deletion of one or all board users of an automation. */
export const DeleteTransmitterResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.DELETE_TRANSMITTER_RESULT>) => {
  const { t } = useTranslation();
  const { automationId, impersonificationUser, deletedAllTransmitters } = route.params;
  const deleted = useAppSelector(installationsSelectors.getSelectedTransmitter);
  const group = useAppSelector(installationsSelectors.getSelectedGroup);
  const { hasFailed } = useDeletionOutcome((state) => !!installationsSelectors.getTransmittersError(state));
  useBoardUsersRefresh(automationId);

  const goOn = () => {
    const automation = { deviceId: automationId, impersonificationUser };
    // The selected group may be a remote control that the user only looked at before.
    const isOfGroup = !deletedAllTransmitters && group?.items.some(({ code }) => code === deleted?.code);
    // After a failure the button still exists, so the list stays whole. With two buttons in the
    // group and the first deleted, a success leaves only the second and a failure leaves both.
    const items = group?.items.filter(({ code }) => hasFailed || code !== deleted?.code) ?? [];
    // Without a group, or once its last button is deleted, there are no details to open, so the
    // list is the target.
    if (group && isOfGroup && items.length)
      navigation.replace(MainStackScreen.TRANSMITTER_DETAILS, { ...automation, group: { ...group, items } });
    else navigation.navigate(MainStackScreen.TRANSMITTER_LIST, automation);
  };

  const texts = deletedAllTransmitters
    ? {
        title: t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.TITLE_ALL_TRANSMITTERS'),
        subtitle: t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.DESCRIPTION_TRANSMITTER_ALL'),
        failure: t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.DESCRIPTION_ALL_TRANSMITTERS'),
      }
    : {
        title: t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.TITLE_TRANSMITTER'),
        subtitle: t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.DESCRIPTION_TRANSMITTER'),
        failure: t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.DESCRIPTION_TRANSMITTER'),
      };

  return (
    <DeletionResult
      {...texts}
      textButton={t('GLOBAL.CONTINUE')}
      onPress={goOn}
      hasFailed={hasFailed}
      wayBackTo={MainStackScreen.TRANSMITTER_LIST}
    />
  );
};
