/*
 * Shows the errors of one automation from the store, with pull-to-refresh and a button that
 * deletes them all. Neither request hands its result to the screen: both dispatch an operation,
 * and the rows change when the store does. The component itself handles just the failures, as a
 * toast. The store has to be filled before the screen opens, since nothing is fetched on mount.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import type { AutomationErrorDescription } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { RefreshControl } from '../../../platform/refreshControl';
import {
  ButtonFooter,
  ButtonText,
  CircleIcon,
  COLORS,
  EmptySearch,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
  useConfirmation,
  useOneAtATime,
} from '../../../ui';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';

/**
 * The number on the right is the board's own error id, so an `id` of 12 reads "E12". Errors that
 * occurred twice give two equal rows.
 */
const ErrorRow = ({ id, description }: AutomationErrorDescription) => (
  <View style={styles.row}>
    <CircleIcon name="warning-icon" size="small" color="white" backgroundColor={COLORS.RED_NORMAL} />
    <Text customStyle={styles.description}>{description}</Text>
    <Text type="TEXT_L8">{`E${id}`}</Text>
  </View>
);

/** The errors that a board reports. They were fetched before the screen opened. */
export const AutomationErrorsList = ({ route, navigation }: MainStackProps<MainStackScreen.ERRORS_LIST_AUTOMATION>) => {
  const { deviceId: automationId } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { openErrorToast } = useHelperToast();
  const confirm = useConfirmation();
  // Guards the deletion. The confirmation alone does not, because it can be opened and accepted
  // again while the first request is still running.
  const runAlone = useOneAtATime();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  // May be undefined as well as empty. Both cases disable the delete button and show the empty
  // text in place of the list.
  const errors = useAppSelector((state) => installationsSelectors.getAutomationErrorsList(state, automationId));
  const isLoading = useAppSelector(installationsSelectors.getAutomationErrorsListLoader);

  // `unwrap` turns a failed operation into a rejection, and this handler ends it. Without the
  // `catch`, the failure would be an unhandled rejection and the user would see nothing.
  const tellFailure = ({ code }: ThunkError) => openErrorToast(code, undefined, 'AUTOMATION_COMMANDS.ERROR');
  const refresh = () =>
    dispatch(installationsAsync.fetchAutomationErrorsList({ automationId })).unwrap().catch(tellFailure);
  // Passed to `confirm` instead of being called by the button, so nothing is sent until the user
  // agrees. `runAlone` gets a function that returns the request's promise, which lets it know when
  // the request has ended.
  const deleteAll = () =>
    runAlone(() =>
      dispatch(installationsAsync.deleteAutomationErrorsList({ automationId })).unwrap().catch(tellFailure),
    );

  return (
    <ScreenContainer
      disableScroll
      needKeyboardAvoiding={false}
      header={<SimpleHeader title={t('INSTALLATION_LIST_ERROR_PAGE.TITLE')} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText
            leftIcon="delete"
            disabled={!errors?.length || isReadOnlyModeAutomation}
            onPress={() => confirm(deleteAll)}
          >
            {t('GLOBAL.DELETE_ALL')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      {errors?.length ? (
        <FlatList
          data={errors}
          // The board lists an error again each time it occurs, so its `id` is not unique.
          keyExtractor={({ id }, position) => `${id}-${position}`}
          renderItem={({ item }) => <ErrorRow {...item} />}
          refreshControl={<RefreshControl refreshing={isLoading} onRefresh={refresh} />}
          contentContainerStyle={styles.list}
        />
      ) : (
        <EmptySearch text={t('NO_AUTOMATION_ERRORS')} />
      )}
    </ScreenContainer>
  );
};

/**
 * `flex: 1` gives the description the width left between the icon and the error number, so a long
 * text wraps instead of pushing the number off the row.
 */
const styles = StyleSheet.create({
  list: { gap: PADDING.SMALL, padding: PADDING.DEFAULT },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_RED,
  },
  description: { flex: 1 },
});
