import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './store';

export const useAppSelector = useSelector.withTypes<RootState>();

/** For what is read only when something happens: the component isn't drawn again for it. */
export const useAppStore = useStore.withTypes<AppStore>();

/** For plain actions. */
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/**
 * For asynchronous operations. What it gives can be awaited and never raises; its `unwrap` gives the value or raises the
 * `ThunkError`.
 */
export const useThunkDispatch = useAppDispatch;
