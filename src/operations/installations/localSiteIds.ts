import { getBoardusersList } from '../../account/auth.selectors';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { generateRandomId } from '../../domain/installations/newInstallation';
import type { Installation } from '../../domain/records/installations';
import { info } from '../../platform/logger';
import type { StoreAccess } from '../operation';
import { accountAction } from './accountAction';

/** Changes the identifier of an installation, also in its devices and in the board user lists exported from it. */
export const holdUnderId = (
  { id: previousId, devices, devicesTree, ...site }: Installation,
  id: number,
  { dispatch, getState }: StoreAccess,
) => {
  const installation: Installation = {
    ...site,
    id,
    devices: devices?.map((device) => ({ ...device, siteId: id, parentId: id, rootId: id })),
    devicesTree: devicesTree && {
      ...devicesTree,
      Children: devicesTree.Children?.map((node) => ({ ...node, SiteId: id, ParentId: id })),
    },
  };
  dispatch(installationsActions.updateInstallationAndId({ previousId, installation }));
  if (id === previousId) return;

  for (const { id: buListId, localSiteId } of getBoardusersList(getState()) ?? []) {
    if (localSiteId !== previousId) continue;
    dispatch(accountAction('updateBoardusersListLocalSiteId', { localSiteId: id, buListId }));
    info({
      file: 'local-data-sync-provider',
      functionName: 'localSiteSync',
      message: `There is a bulist with id ${buListId} needs to update the localSiteId from ${previousId} to  ${id}!`,
    });
  }
};

/** An installation created offline has a random identifier. If the cloud gives out the same one, it gets another. */
export const freeCloudId = (siteId: number, context: StoreAccess) => {
  const state = context.getState();
  const held = installationsSelectors.getInstallationById(state, siteId);
  if (held?.createdOffline)
    holdUnderId(held, generateRandomId(installationsSelectors.getInstallations(state)), context);
};
