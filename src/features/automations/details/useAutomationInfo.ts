/*
 * Combines three store reads about one automation into the values its screen displays. Each of
 * them may be absent, so the results are built from whatever is there.
 */
import { useMemo } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { getAutomationDetails, getAutomationType } from '../../../domain/automations/automationModels';
import { installationsSelectors } from '../../../domain/installations';
import { getModelOfAutomation } from '../status/automationStatus.selectors';

/** An automation's data, combined from the model catalogue, the board's information and its status. */
export const useAutomationInfo = (automationId: number) => {
  const model = useAppSelector((state) => getModelOfAutomation(state, automationId));
  const info = useAppSelector((state) => installationsSelectors.getAdditionalAutomationInfo(state, automationId));
  const automationStatus = useAppSelector((state) =>
    installationsSelectors.getInstallationDeviceStatus(state, automationId),
  );

  const { opening, closing } = automationStatus?.maneuvers ?? {};
  // Counts of 120 and 80 give 200. If either count is missing or 0, the total is undefined.
  const totalManeuvers = opening && closing ? opening + closing : undefined;

  // Depends on the sum, not on the status object, so a new status with equal counts does not
  // recompute the details.
  const automationDetails = useMemo(
    () => model && info && getAutomationDetails(model, info, totalManeuvers),
    [model, info, totalManeuvers],
  );
  // `||` also lets the model's icon replace an empty icon name.
  const automationAdditionalInfo = useMemo(
    () => ({ ...info, iconName: info?.iconName || model?.iconName, boardClass: model?.boardClass }),
    [model, info],
  );
  const automationType = model?.boardClass ? getAutomationType(model.boardClass) : undefined;

  return { automationStatus, automationAdditionalInfo, automationType, automationDetails };
};
