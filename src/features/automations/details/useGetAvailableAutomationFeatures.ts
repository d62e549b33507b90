/*
 * Decides which features of an automation's board the user may open and turns them into cards. The
 * list is read from the store, where the optional fetch puts it. Names then pass the card table,
 * the rules for each feature and the read-only test. `hasFeature` can also be asked about a single
 * feature, as the timers' clock check does.
 */
import { useEffect, useEffectEvent } from 'react';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { RootState } from '../../../app/store';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { getQuickSetupFile } from '../../../domain/automations/automationModels';
import { AutomationFeaturesEnum } from '../../../domain/enumerations/automations';
import { AutomationWithNoBoardUserModelID, GatewayModelID } from '../../../domain/enumerations/devices';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeySelectors } from '../../../local/qiroKey';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { quickSetupJsons } from '../quickSetup/stepFiles';
import { isInLocalInstallation } from '../status/automationStatus.selectors';
import { cardOf, isAvailableReadOnly, isFeatureWithCard } from './setupCards';

const { getAutomationFeatures } = installationsSelectors;

/**
 * Local installations keep their settings under a different selector than cloud ones. An empty
 * list counts as nothing held.
 */
const hasHeldSettings = (state: RootState, automationId: number) =>
  (isInLocalInstallation(state, automationId)
    ? technicianQiroKeySelectors.getAutomationParamsSettingsDataForSync(state, automationId)
    : technicianQiroKeySelectors.getAutomationParamsSettings(state, automationId)
  ).length > 0;

/** The features of an automation's board that the user may use. With `skipFetch`, another hook fetches the list. */
export const useGetAvailableAutomationFeatures = (automationId: number, skipFetch = false) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const tellFailure = useTellFailure();
  const { canMyRole, isTechnician } = useRoleProvider();
  const automation = useAppSelector((state) => installationsSelectors.getDeviceById(state, automationId));
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, automationId));
  const deviceModels = useAppSelector(installationsSelectors.getDeviceModels);
  const availableFeatures = useAppSelector((state) => getAutomationFeatures(state, automationId));
  const loadingFeatures = useAppSelector(installationsSelectors.getAutomationFeaturesLoader);
  const isReadOnly = useAppSelector(installationsSelectors.isReadOnlyMode);
  const hasSettings = useAppSelector((state) => hasHeldSettings(state, automationId));
  // Reducing the data to a boolean avoids a new render whenever the board users change but are
  // still present.
  const hasBoardUsers = useAppSelector((state) => !!installationsSelectors.getTransmitterInfo(state, automationId));

  // Takes the identifier and the installation type as arguments, so they belong to the effect run
  // that called it, while `tellFailure` is the latest one.
  const fetchFeatures = useEffectEvent(async (id: number, isLocalInstallation: boolean) => {
    try {
      // `unwrap` makes a rejected thunk throw; without it the `catch` would not see the failure.
      await dispatch(installationsAsync.fetchAutomationFeatures({ automationId: id, isLocalInstallation })).unwrap();
    } catch (failure) {
      // The failure matters only if the store has no earlier list: then the screen stays without cards.
      if (!getAutomationFeatures(getState(), id)) tellFailure(failure as ThunkError);
    }
  });
  // Waits until the device is in the store, and runs again when its record changes. Virtual
  // devices are not asked for features.
  useEffect(() => {
    if (!skipFetch && automation && automation.modelId !== GatewayModelID.VIRTUAL_DEVICE)
      fetchFeatures(automation.id, isLocal);
  }, [skipFetch, automation, isLocal]);

  const hasFeature = (name: AutomationFeaturesEnum): boolean => {
    // The answer depends on the role and on a setup file for the model, not on the board's list. A
    // card still needs the name in that list, because the cards are built from it.
    if (name === AutomationFeaturesEnum.QUICK_SETUP)
      return (
        isTechnician &&
        canMyRole(ACTIONS_PERMISSIONS.AUTOMATION_DETAILS_SEE_ALL_FEATURES) &&
        !!getQuickSetupFile(automation?.modelId, deviceModels, quickSetupJsons)
      );
    // The screen of the cloud's tasks needs board users, because most of these tasks change them.
    if (name === AutomationFeaturesEnum.CLOUD) return !isLocal && hasFeature(AutomationFeaturesEnum.BOARDUSERS);
    // Must come before the lookup below, so that this model is refused even if its board reports
    // the feature. The cloud's tasks are refused with it, since their rule calls this one.
    if (name === AutomationFeaturesEnum.BOARDUSERS && automation?.modelId === AutomationWithNoBoardUserModelID.KYB8)
      return false;
    // Without a loaded list the answer is false.
    return !!availableFeatures?.some((feature) => feature.name === name);
  };

  // Cards keep the order of the board's list. In read-only mode, with settings held but no board
  // users, the features SETTINGS, BOARDUSERS and COMMANDS give one enabled card followed by two
  // disabled ones, provided the user may use all three.
  const getAutomationParamsDetailsFeaturesCards = () =>
    (availableFeatures ?? [])
      .map(({ name }) => name)
      .filter(isFeatureWithCard)
      .filter(hasFeature)
      .map((id) => cardOf(t, id, isReadOnly && !isAvailableReadOnly(id, { hasSettings, hasBoardUsers })));

  return { availableFeatures, loadingFeatures, hasFeature, getAutomationParamsDetailsFeaturesCards };
};
