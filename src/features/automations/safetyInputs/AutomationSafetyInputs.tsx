/*
 * Lists a board's safety inputs from the store and lets the user refresh them or pick one to
 * rename. The store is the link between its parts: a refresh writes the fetched inputs there and
 * the selector renders them, and a pressed row is stored as the selection that the rename screen
 * works on. Opening the screen fetches nothing by itself; the request here starts from the footer
 * button.
 */
import { useIsFocused } from '@react-navigation/native';
import { FlatList } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { transformedSafetiesInFlatArray } from '../../../domain/automations/safetyInputs';
import type { SafetyInputsCategoriesList } from '../../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { SafetyInput } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { ButtonFooter, ButtonText, RowSeparator, ScreenContainer, useBusyOverlay } from '../../../ui';
import { screenStyles } from '../screenStyles';
import { SimpleHeaderWithAutomationStatus } from '../status/SimpleHeaderWithAutomationStatus';
import { useFailureDrawer } from '../useFailureDrawer';
import { SafetyInputPressable } from './SafetyInputPressable';

/** A board's safety inputs with their states as last fetched. */
export const AutomationSafetyInputs = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.AUTOMATION_SAFETY_INPUTS>) => {
  const { deviceId } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const showFailure = useFailureDrawer('automation-safety-inputs');
  const categories = useAppSelector((state) => installationsSelectors.getAutomationSafetyInputs(state, deviceId));
  // The rename screen watches the same loader for its own overlay while this list can still be
  // mounted beneath it, so the focus is passed along as well.
  useBusyOverlay(useAppSelector(installationsSelectors.getAutomationSafetyInputsLoader), useIsFocused());

  // Unwrapping turns a rejected fetch into a promise rejection, which is what brings up the
  // failure drawer; without it a failure would pass silently.
  const dispatchRefreshSafetyInputs = () =>
    dispatch(installationsAsync.fetchAutomationSafetyInputs(deviceId))
      .unwrap()
      .catch((failure) => showFailure('dispatchRefreshSafetyInputs', failure));

  // The selection has to be stored before navigating: the route carries just the device id, and
  // the rename screen takes the input's name from the store.
  const rename = (category: SafetyInputsCategoriesList, input: SafetyInput) => {
    dispatch(installationsActions.setAutomationSelectedSafetyinput({ category, input }));
    navigation.navigate(MainStackScreen.MODIFY_AUTOMATION_SAFETY_INPUT, { deviceId });
  };

  // Inputs that were not fetched yet give an empty list. Keys join category and position, so
  // position 1 in categories 2 and 3 gives "2-1" and "3-1" instead of a clash.
  return (
    <ScreenContainer
      disableScroll
      needKeyboardAvoiding={false}
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={deviceId}
          title={t('AUTOMATION_SAFETY_INPUTS.TITLE')}
          onBackPress={navigation.goBack}
        />
      }
      stickyFooter={
        <ButtonFooter>
          <ButtonText leftIcon="retry" onPress={dispatchRefreshSafetyInputs}>
            {t('GLOBAL.REFRESH')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <FlatList
        data={transformedSafetiesInFlatArray(categories ?? [])}
        keyExtractor={({ category, position }) => `${category}-${position}`}
        renderItem={({ item: { category, ...input } }) => (
          <SafetyInputPressable item={input} category={category} onPress={rename} />
        )}
        ItemSeparatorComponent={RowSeparator}
        contentContainerStyle={screenStyles.list}
      />
    </ScreenContainer>
  );
};
