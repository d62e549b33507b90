/*
 * Shows the outcome of deleting a whole group of board users and fetches the automation's board
 * users anew. The outcome comes from the error that the store holds for transmitters, and
 * `DeletionResult` turns it into a success or a failure page. The button leads to the transmitter
 * list in both cases, since the page passes no `retry`.
 */
import { installationsSelectors } from '../../domain/installations';
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { DeletionResult } from './DeletionResult';
import { useBoardUsersRefresh } from './useBoardUsersRefresh';
import { useDeletionOutcome } from './useDeletionOutcome';

/** The result page for the deletion of a remote control with all its buttons. */
export const DeleteTransmitterGroupResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.DELETE_TRANSMITTERS_GROUP_RESULT>) => {
  const { t } = useTranslation();
  const { automationId, impersonificationUser, groupName } = route.params;
  const { hasFailed } = useDeletionOutcome((state) => !!installationsSelectors.getTransmittersError(state));
  // This fetch can set the same error in the store, so the outcome must stay that of the deletion.
  useBoardUsersRefresh(automationId);

  return (
    <DeletionResult
      title={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.TITLE_GROUP')}
      subtitle={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.DESCRIPTION_GROUP', { group: groupName })}
      textButton={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_TRANSMITTER')}
      onPress={() =>
        navigation.navigate(MainStackScreen.TRANSMITTER_LIST, { deviceId: automationId, impersonificationUser })
      }
      hasFailed={hasFailed}
      wayBackTo={MainStackScreen.TRANSMITTER_LIST}
      failure={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.DESCRIPTION_GROUP')}
    />
  );
};
