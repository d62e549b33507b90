/*
 * Routes edits of installations, automations and gateways by where the data lives. The
 * installation is looked up in the store, and its `isLocal` flag decides between the operation for
 * a local installation and the one for the cloud. An edited automation of a local installation is
 * the exception: it is changed directly in the store and marked for a later upload. Gateways have
 * no local variant here and go straight to the inner operation.
 */
import { findByIdInDevices } from '../../domain/devices/deviceKinds';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { installationsAsync } from '../../operations/installations';
import { requireWriteAccess } from '../../operations/installations/requirements';
import { toSiteRequest } from '../../operations/installations/siteRequest';
import { TECHNICIAN_QIRO_KEY_ACTIONS } from './qiroKey.actionTypes';
import { operation } from './qiroKeyOperation';

// These operations work for local installations and for those in the cloud. Each resolves with the outcome of the inner
// operation, even of a failed one, so callers have to check the outcome.

type EditOf<Operation extends (edit: never) => unknown> = Parameters<Operation>[0];

export const deleteInstallation = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.DELETE_INSTALLATION,
  'deleteInstallation',
  async ({ installationId }: { installationId: number }, { dispatch, getState }) => {
    const installation = installationsSelectors.getInstallationById(getState(), installationId);
    // An id that is not in the store counts as not local as well, so it takes the cloud path.
    if (!installation?.isLocal) return dispatch(installationsAsync.deleteInstallation(installationId));
    const { version = '' } = installation;
    return dispatch(installationsAsync.deleteLocalInstallation({ siteId: installationId, version }));
  },
);

export const editInstallation = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.EDIT_INSTALLATION,
  'editInstallation',
  async (
    { installationEdited }: { installationEdited: EditOf<typeof installationsAsync.editConnectedInstallation> },
    { dispatch, getState },
  ) => {
    // `siteId` and `opened` steer the operation and are kept out of `place`, which holds only the
    // fields to merge into the installation.
    const { siteId, opened, ...place } = installationEdited;
    const installation = installationsSelectors.getInstallationById(getState(), siteId);
    if (!installation?.isLocal) return dispatch(installationsAsync.editConnectedInstallation(installationEdited));

    // The request is built from the whole installation with the edited fields laid over it, so
    // fields that the edit leaves out keep their present values.
    const payload = { ...toSiteRequest({ ...installation, ...place }), Version: installation.version ?? '' };
    const outcome = await dispatch(installationsAsync.editLocalInstallation({ siteId, payload, opened }));
    // A rejected outcome goes back as it is, so that callers can recognise it. After a success the
    // installation is read from the store again, because the one from above dates from before the
    // edit.
    return installationsAsync.editLocalInstallation.rejected.match(outcome)
      ? outcome
      : installationsSelectors.getInstallationById(getState(), siteId);
  },
);

/** Resolves with the device if it belongs to a local installation. */
export const editAutomation = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.EDIT_AUTOMATION,
  'editAutomation',
  async (
    { automationEdited }: { automationEdited: EditOf<typeof installationsAsync.modifyAutomation> },
    { dispatch, getState },
  ) => {
    const state = getState();
    // Comes before the branch, so it guards the local edit and the cloud edit alike. Its result is
    // not used: it can stop the edit only by throwing.
    requireWriteAccess(state);
    const { deviceId, siteId, name, description } = automationEdited;
    const installation = installationsSelectors.getInstallationById(state, siteId);
    if (!installation?.isLocal) return dispatch(installationsAsync.modifyAutomation(automationEdited));

    const device = findByIdInDevices(installation.devices, deviceId);
    // A device that the installation does not contain changes nothing, and the operation still
    // fulfils, with undefined.
    if (!device) return undefined;
    const edited = { ...device, name, description: description.trim() };
    dispatch(installationsActions.updateDeviceAct(edited));
    // The new name and description exist only in the store so far; this mark on the installation
    // records that it was edited offline.
    dispatch(installationsActions.setEditedOfflineInLocalInstallation({ siteId }));
    return edited;
  },
);

export const editGateway = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.EDIT_GATEWAY,
  'editGateway',
  async ({ gatewayEdited }: { gatewayEdited: EditOf<typeof installationsAsync.modifyGateway> }, { dispatch }) =>
    dispatch(installationsAsync.modifyGateway(gatewayEdited)),
);
