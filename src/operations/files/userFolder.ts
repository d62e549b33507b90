import type { RootState } from '../../app/store';
import { deleteDirectory } from './recordFiles';

/**
 * Where the files of the user in the store lie, apart for every environment. Work that began for one user keeps this
 * folder, whoever signs in meanwhile. Without a user it is no path, and whatever is tried with it fails.
 */
export const userFolderOf = ({ auth, env }: RootState) => {
  const userId = auth.user.data?.id;
  return userId ? `users/${env.qiro_env}.${userId}` : '';
};

/** For an account that was deleted. Takes the state from before the logout, which still knows the user. */
export const eraseUserFiles = (state: RootState) => deleteDirectory(userFolderOf(state));
