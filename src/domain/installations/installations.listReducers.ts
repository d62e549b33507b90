/*
 * Merges installation lists from the cloud and from the local source into one array and patches
 * single entries in it. The two list reducers read the held array through `heldState`, so that
 * they compare and reuse plain objects, and then assign a rebuilt array to the draft.
 */
import type { Installation } from '../records/installations';
import { keepUnchanged } from './installations.equality';
import { heldState, type Success } from './installations.phases';
import type { InstallationsState } from './installations.state';

const byId = (installations: Installation[]) =>
  new Map(installations.map((installation) => [installation.id, installation]));

/** Puts local installations first, then the known ones of the cloud in their old order, then the new ones. */
export const fetchInstallationsSuccess: Success<'FETCH_INSTALLATIONS'> = (state, fetched) => {
  const held = heldState(state).installations.data;
  // Covers local entries too, so a fetched installation with the id of a local one is not added a
  // second time. With local 7 and cloud 3, 5 held, an answer of 5, 9 gives 7, 5, 9.
  const heldById = byId(held);
  const fetchedById = byId(fetched);
  if (!state.listAnswer || state.listAnswer.failure) state.listAnswer = {};
  state.installations.data = keepUnchanged(held, [
    ...held.filter(({ isLocal }) => isLocal),
    ...held.filter(({ isLocal }) => !isLocal).flatMap(({ id }) => fetchedById.get(id) ?? []),
    ...fetched.filter(({ id }) => !heldById.has(id)),
  ]);
};

export const fetchLocalInstallationsListSuccess: Success<'GET_LOCAL_INSTALLATION_LIST'> = (
  state,
  { data: { localInstallation: listed }, removeAll },
) => {
  const held = heldState(state).installations.data;
  const local = held.filter(({ isLocal }) => isLocal);
  const localById = byId(local);
  // Without `removeAll`, local entries that the list lacks stay as they are.
  const listedById = byId(listed);
  state.installations.data = [
    ...held.filter(({ isLocal }) => !isLocal),
    ...(removeAll
      ? [...listed, ...local.filter(({ createdOffline }) => createdOffline)]
      : [
          ...local.map((installation) => listedById.get(installation.id) ?? installation),
          ...listed.filter(({ id }) => !localById.has(id)),
        ]),
  ];
};

export const changeInstallation = (
  { installations }: InstallationsState,
  id: number,
  change: Pick<Installation, 'technicianId'> | Pick<Installation, 'localUserId' | 'version' | 'updatedAt'>,
) => {
  // An unknown id changes nothing; an explicit `undefined` in `change` overwrites the held value.
  for (const installation of installations.data) if (installation.id === id) Object.assign(installation, change);
};
