import { authAsync, authSelectors } from '../../../account';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useMakeCurrent } from '../../../app/toasts/useMakeCurrent';

/**
 * Fetches the user's templates if the phone may lack some: the synchronisation fetches them, but pauses while an
 * installation is open. Shows a failure, and resolves with whether the templates are known.
 */
export const useMakeTemplatesCurrent = () => {
  const dispatch = useThunkDispatch();
  const makeCurrent = useMakeCurrent();

  return () => makeCurrent(authSelectors.areTemplatesCurrent, () => dispatch(authAsync.fetchAllTemplates()));
};
