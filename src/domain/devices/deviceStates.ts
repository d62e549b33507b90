/*
 * Turns the numeric states of a device's configuration and of its firmware upgrade into yes-or-no
 * answers. For the configuration exactly one of the four answers is true, whatever the number; for
 * an upgrade both can be false.
 */
import { CloudFwUpgradeStates, ConfiguredStates } from '../enumerations/devices';

export const configurationDone = (configured?: number) => configured === ConfiguredStates.CONFIGURED_STATE_ADD_DONE;

export const configurationInError = (configured?: number) => configured === ConfiguredStates.CONFIGURED_STATE_ADD_ERROR;

export const configurationUnconfigured = (configured?: number) =>
  configured === ConfiguredStates.CONFIGURED_STATE_UNCONFIGURED;

/**
 * Defined by exclusion, so an unknown number and a missing state count as in progress too. A new
 * final state needs a check of its own, and has to be excluded here.
 */
export const configurationInProgress = (configured?: number) =>
  !configurationDone(configured) && !configurationInError(configured) && !configurationUnconfigured(configured);

export const cloudFwUpgradeStateInProgress = (fwUpdate?: number) =>
  fwUpdate === CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_STARTED ||
  fwUpdate === CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_UPDATING;

export const cloudFwUpgradeStateInError = (fwUpdate?: number) =>
  fwUpdate === CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_FAILED_INIT ||
  fwUpdate === CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_FAILED_TIMEOUT ||
  fwUpdate === CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_FAILED_NOTUPDATED ||
  fwUpdate === CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_FAILED_NOTUPDATABLE;
