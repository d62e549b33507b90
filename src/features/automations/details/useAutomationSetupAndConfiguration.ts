/*
 * Produces the sections of cards for an automation's screen and tells whether the screen is still
 * loading. Cards start from the features the user may use, then lose or gain entries by
 * installation type, clock and role. The press handlers are attached last, just before the cards
 * are grouped.
 */
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import type { RootState } from '../../../app/store';
import { useAppSelector } from '../../../app/storeHooks';
import { AutomationFeaturesEnum as Feature } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import type { Customer } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeySelectors } from '../../../local/qiroKey';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { getInstallationOfAutomation } from '../status/automationStatus.selectors';
import { cardOf, sectionsOf } from './setupCards';
import { useBoardClock } from './useBoardClock';
import { useGetAvailableAutomationFeatures } from './useGetAvailableAutomationFeatures';
import { useSetupCardActions } from './useSetupCardActions';

/**
 * These selectors take no automation identifier, so the flag says that something is being read,
 * not for which automation.
 */
const isReadingForCard = (state: RootState) =>
  technicianQiroKeySelectors.getAutomationParamsLoader(state) ||
  installationsSelectors.fetchCommandsLoader(state) ||
  installationsSelectors.getAutomationSafetyInputsLoader(state) ||
  installationsSelectors.getAutomationErrorsListLoader(state) ||
  installationsSelectors.getReadWriteAutomationPasswordLoader(state);

/** The cards of an automation's screen, in their sections. */
export const useAutomationSetupAndConfiguration = (
  deviceId: number,
  navigation: MainStackNavigation,
  impersonificationUser?: Customer,
) => {
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  const installation = useAppSelector((state) => getInstallationOfAutomation(state, deviceId));
  const isReadOnly = useAppSelector(installationsSelectors.isReadOnlyMode);
  const isReading = useAppSelector(isReadingForCard);
  const actions = useSetupCardActions(deviceId, navigation, impersonificationUser);
  // `true` skips the fetch: this hook only reads the list, and something else has to load it.
  const { availableFeatures, loadingFeatures, hasFeature, getAutomationParamsDetailsFeaturesCards } =
    useGetAvailableAutomationFeatures(deviceId, true);

  const isLocal = !!installation?.isLocal;
  const isConnected = useAppSelector((state) => isConnectedOnSite(state, deviceId));
  // If any of these conditions fails, the board is not asked and the hook answers true, which
  // leaves the timers' card as it was. While the first answer is awaited it returns false, so the
  // card starts disabled.
  const hasClock = useBoardClock(
    isLocal && isConnected && !isReadOnly && hasFeature(Feature.TIMERS),
    availableFeatures,
  );

  // The clock can only disable the timers' card; one already disabled by read-only mode stays so.
  const cards = getAutomationParamsDetailsFeaturesCards()
    .filter(({ id }) => id !== Feature.FIRMWARE_UPDATE || isLocal)
    .map((card) => (card.id === Feature.TIMERS && !hasClock ? { ...card, disabled: true } : card));
  // Cannot add a second backup card, because `isFeatureWithCard` rejects that name. Pushing is
  // fine on this array, which `filter` and `map` have just created.
  if (canMyRole(ACTIONS_PERMISSIONS.BACKUP_CONFIGURATION_SEE_BACKUPS, installation?.userId))
    cards.push(cardOf(t, Feature.BACKUP));

  // Disabled cards get a handler too, so `disabled` has to be respected where they are drawn.
  // Reloading the features counts as loading only while there is no earlier list to show.
  return {
    sectionList: sectionsOf(
      t,
      cards.map((card) => ({ ...card, onPress: actions[card.id] })),
    ),
    isLoading: isReading || (loadingFeatures && !availableFeatures),
  };
};
