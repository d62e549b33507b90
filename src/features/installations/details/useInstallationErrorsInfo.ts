/*
 * Derives the warnings of one installation from the store: two flags for devices that are offline
 * or not configured, and a text with one line per category that has errors. A memoised selector
 * joins the installation, the device statuses, the models and the categories, and the hook turns
 * the resulting lists of ids into translated lines.
 */
import { createSelector } from '@reduxjs/toolkit';
import { useAppSelector } from '../../../app/storeHooks';
import { areDevicesNotConfiguredfn, areDevicesOfflinefn } from '../../../domain/devices/deviceStatus';
import { installationsSelectors } from '../../../domain/installations';
import { findAllDevicesInInstallation } from '../../../domain/installations/finders';
import { isEqual } from '../../../domain/installations/installations.equality';
import { keyOr, useTranslation } from '../../../i18n/i18n';
import { type CategoryErrors, checkDevicesErrorsForCategorySingleInstallation } from './installationErrors';

const NO_ERRORS: CategoryErrors = {};

const getTroubles = createSelector(
  [
    installationsSelectors.getInstallationById,
    installationsSelectors.getAllInstallationDevicesStatus,
    installationsSelectors.getDeviceModels,
    (state) => installationsSelectors.getCurrentState(state).deviceCategories.data,
  ],
  (installation, states, deviceModels, deviceCategories) => {
    const ids = installation && findAllDevicesInInstallation(installation).map(({ id }) => id);
    // A device without a status adds nothing, so `ownStates` can be shorter than `ids`: with ids 4
    // and 7 and a status for 4 only, just that one is passed on. Both id and state lists go to the
    // checks, which can thus tell the difference.
    const ownStates = ids?.flatMap((id) => states[id] ?? []) ?? [];
    return {
      areDevicesOffline: areDevicesOfflinefn(ids, ownStates),
      areDevicesNotConfigured: areDevicesNotConfiguredfn(ids, ownStates),
      errors:
        installation?.devices && deviceModels && deviceCategories
          ? checkDevicesErrorsForCategorySingleInstallation(
              installation.devices,
              deviceModels,
              states,
              deviceCategories,
            )
          : NO_ERRORS,
    };
  },
);

/** The errors of an installation's devices. The component re-renders only when they change. */
export const useInstallationErrorsInfo = (siteId: number) => {
  const { t } = useTranslation();
  // The selector returns a new object whenever one of its inputs changes, even through another
  // installation's device, so the comparison has to be by content.
  const { errors, ...flags } = useAppSelector((state) => getTroubles(state, siteId), isEqual);

  // Three ids in a category give the `other` form with a count of 3, one id gives `one`. A
  // category without a text of its own falls back to the general automation text.
  const describe = ([category, { errors: ids }]: [string, CategoryErrors[string]]) => {
    const number = ids.length === 1 ? 'one' : 'other';
    const key = keyOr(
      `INSTALLATION_DETAIL_PAGE.${category}_ERROR.${number}`,
      `INSTALLATION_DETAIL_PAGE.AUTOMATION_ERROR.${number}`,
    );
    return ` ${t(key, { count: ids.length })}`;
  };
  // Categories with an empty list are dropped first, as they would otherwise yield a line with a
  // count of 0. Without errors the text is empty.
  const notificationCardEntitlement = Object.entries(errors)
    .filter(([, { errors: ids }]) => ids.length > 0)
    .map(describe)
    .join('\n');

  return { ...flags, notificationCardEntitlement };
};
