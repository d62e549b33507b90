import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from './store';

export const useAppSelector = useSelector.withTypes<RootState>();

/** For plain actions. */
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/**
 * For asynchronous operations. What it gives can be awaited and never raises; its `unwrap` gives the value or raises the
 * `ThunkError`.
 */
export const useThunkDispatch = useAppDispatch;
