import type { RootState } from '../../app/store';
import { deleteDirectory } from './recordFiles';

/**
 * The folder with the files of the user in the store, separate for each environment. Work that began for one user keeps
 * this folder, even if another user signs in meanwhile. Without a user the path is empty, and every access to it fails.
 */
export const userFolderOf = ({ auth, env }: RootState) => {
  const userId = auth.user.data?.id;
  return userId ? `users/${env.qiro_env}.${userId}` : '';
};

/** For a deleted account. Needs the state from before the logout, which still has the user. */
export const eraseUserFiles = (state: RootState) => deleteDirectory(userFolderOf(state));
