import { type ReactNode, useLayoutEffect } from 'react';
import { useStore } from 'react-redux';
import { qiroHttpClient } from '../../api/httpClients';
import type { AppStore } from '../store';
import { installRequestHooks } from './requestHooks';

export const HttpInterceptorProvider = ({ children }: { children: ReactNode }) => {
  const store = useStore() as AppStore;

  // A layout effect, so that the hooks are in place before a screen's first effect sends a request.
  useLayoutEffect(() => installRequestHooks(qiroHttpClient, store), [store]);

  return children;
};
