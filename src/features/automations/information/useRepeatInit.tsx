/*
 * Works out from the store whether an automation needs its cloud configuration repeated, and
 * returns either a function that opens a bottom sheet or undefined. The main button of the sheet
 * hands `repeat` to `runAlone`. `repeat` runs `initialise`, which picks one of three requests by
 * the automation's place in the device tree, and then asks for fresh additional information. While
 * that runs, a local flag withdraws the offer.
 */
import { useState } from 'react';
import { useSupportTab } from '../../../app/navigation/useSupportTab';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { checkIfDeviceIsGateway, checkIfDeviceIsSubGateway } from '../../../domain/devices/deviceKinds';
import { configurationInError, configurationUnconfigured } from '../../../domain/devices/deviceStates';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet } from '../../../ui';
import { useOneAtATime } from '../useOneAtATime';
import { useDoInitGateway } from './useDoInitGateway';

const { getDeviceById, getInstallationDeviceStatus, isReadOnlyMode } = installationsSelectors;

/** Offers to have the cloud configure an automation again. Absent unless that is needed and possible. */
export const useRepeatInit = (automationId: number, icon: string) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { genericErrorToast } = useHelperToast();
  const openSupport = useSupportTab();
  const runAlone = useOneAtATime();
  const { doInitAutomationGateway, doInitAutomationSubGateway, doInitVirtualAutomation } = useDoInitGateway();
  const [isUnderWay, setUnderWay] = useState(false);
  // A device without a status in the store gives `{}` here, so `online` is undefined and nothing
  // is offered.
  const isPossible = useAppSelector((state) => {
    const { online, configured } = getInstallationDeviceStatus(state, automationId) ?? {};
    const isNeeded = configurationUnconfigured(configured) || configurationInError(configured);
    return !!online && isNeeded && !settingsSelectors.isOffline(state) && !isReadOnlyMode(state);
  });

  // Reads the store when the user confirms, not when the hook rendered, so a device tree that
  // changed while the sheet was open is still followed correctly.
  const initialise = async () => {
    // The tree knows where it hangs also when an automation that is not configured tells nothing of itself.
    const { modelId, parentId } = getDeviceById(getState(), automationId) ?? {};
    // A virtual automation needs no parent, so it is handled before the parent is looked up.
    // Returning the promise lets a rejection reach the `catch` in `repeat`.
    if (modelId === GatewayModelID.VIRTUAL_DEVICE) return doInitVirtualAutomation(automationId, { Terminals: [] });

    // With gateway 10, sub-gateway 20 and automation 30 below each other, the parent is 20 and the
    // sub-gateway call gets (10, 20, 30). If 30 hangs directly under 10, the gateway call gets
    // (10, 30).
    const parent = parentId ? getDeviceById(getState(), parentId) : undefined;
    if (parent && checkIfDeviceIsGateway(parent.categoryId)) await doInitAutomationGateway(parent.id, automationId);
    else if (parent?.parentId && checkIfDeviceIsSubGateway(parent.categoryId))
      await doInitAutomationSubGateway(parent.parentId, parent.id, automationId);
  };

  const repeat = async () => {
    setUnderWay(true);
    // The failure must be caught here. Otherwise the lines below would be skipped, and the flag
    // would stay set and hide the offer for as long as this hook is mounted.
    await initialise().catch(genericErrorToast);
    // Runs after a failure too. It is not awaited, so the offer can return before the new
    // information has arrived.
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(automationId));
    setUnderWay(false);
  };

  const offer = () =>
    open({
      id: BOTTOM_SHEET_ID.REPEAT_GATEWAY_INIT,
      title: t('GATEWAY_INFO.REPEAT_INIT_TITLE'),
      content: (
        <GenericDrawer
          description={t('GATEWAY_INFO.REPEAT_INIT_DESCRIPTION')}
          buttonText={t('GATEWAY_INFO.REPEAT_INIT_BUTTON')}
          leftButtonIcon={icon}
          onButtonPress={() => {
            // Not awaited, so the sheet closes at once while the initialisation goes on.
            runAlone(repeat);
            close();
          }}
          linkText={t('GLOBAL.CONTACT_ASSISTANCE')}
          onLinkPress={() => {
            close();
            openSupport();
          }}
        />
      ),
    });

  return isPossible && !isUnderWay ? offer : undefined;
};
