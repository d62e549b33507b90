import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './store';

export const useAppSelector = useSelector.withTypes<RootState>();

/** For values that are only read in event handlers or effects. The component does not re-render when they change. */
export const useAppStore = useStore.withTypes<AppStore>();

/** For synchronous actions. */
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/**
 * For asynchronous operations. Awaiting a dispatch never throws. Its `unwrap` returns the result, or throws the
 * `ThunkError`.
 */
export const useThunkDispatch = useAppDispatch;
