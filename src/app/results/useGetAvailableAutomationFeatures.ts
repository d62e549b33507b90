/*
 * Answers whether one automation offers a given feature, and requests the list on which most
 * answers rest. The effect dispatches the fetch, the selector reads the list back from the store,
 * and `hasFeature` searches it by name. Two features have rules of their own that are checked
 * before the list. `loadingFeatures` goes to the caller as well, because a feature whose list has
 * not arrived looks the same as one that is not offered.
 */
import { useEffect } from 'react';
import { ACTIONS_PERMISSIONS } from '../../account/roles/permissions';
import { useRoleProvider } from '../../account/roles/RoleProvider';
import { getQuickSetupFile } from '../../domain/automations/automationModels';
import { AutomationFeaturesEnum } from '../../domain/enumerations/automations';
import { AutomationWithNoBoardUserModelID, GatewayModelID } from '../../domain/enumerations/devices';
import { installationsSelectors } from '../../domain/installations';
import { useInstallation } from '../../domain/installations/useInstallation';
import { installationsAsync } from '../../operations/installations';
import { useAppSelector, useThunkDispatch } from '../storeHooks';

// The wizards of the boards are still to be built: until then no automation has a quick setup.
const QUICK_SETUPS = {};

/** What an automation's board offers to the user. */
export const useGetAvailableAutomationFeatures = (automationId: number) => {
  const dispatch = useThunkDispatch();
  const { canMyRole, isTechnician } = useRoleProvider();
  const { getDeviceById, selectedInstallation, deviceModels } = useInstallation(automationId);
  const availableFeatures = useAppSelector((state) =>
    installationsSelectors.getAutomationFeatures(state, automationId),
  );
  const loadingFeatures = useAppSelector(installationsSelectors.getAutomationFeaturesLoader);
  const automation = getDeviceById();
  const isLocalInstallation = !!selectedInstallation?.isLocal;

  // Waits until the automation is found and skips virtual devices, for which the list is never
  // requested here. A change of the local flag fetches again.
  useEffect(() => {
    if (automation && automation.modelId !== GatewayModelID.VIRTUAL_DEVICE)
      dispatch(installationsAsync.fetchAutomationFeatures({ automationId, isLocalInstallation }));
  }, [dispatch, automation, automationId, isLocalInstallation]);

  const hasFeature = (name: AutomationFeaturesEnum) => {
    if (name === AutomationFeaturesEnum.QUICK_SETUP)
      return (
        isTechnician &&
        canMyRole(ACTIONS_PERMISSIONS.AUTOMATION_DETAILS_SEE_ALL_FEATURES) &&
        !!getQuickSetupFile(automation?.modelId, deviceModels, QUICK_SETUPS)
      );
    // This model is refused board users even when its fetched list contains them, so the test must
    // stay above the search.
    if (name === AutomationFeaturesEnum.BOARDUSERS && automation?.modelId === AutomationWithNoBoardUserModelID.KYB8)
      return false;
    // An absent list gives false, not undefined.
    return !!availableFeatures?.some((feature) => feature.name === name);
  };

  return { hasFeature, loadingFeatures };
};
