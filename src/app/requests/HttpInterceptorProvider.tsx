import { type ReactNode, useLayoutEffect } from 'react';
import { qiroHttpClient } from '../../api/httpClients';
import { useAppStore } from '../storeHooks';
import { installRequestHooks } from './requestHooks';

export const HttpInterceptorProvider = ({ children }: { children: ReactNode }) => {
  const store = useAppStore();

  // A layout effect, so that the hooks are installed before a screen's first effect sends a request.
  useLayoutEffect(() => installRequestHooks(qiroHttpClient, store), [store]);

  return children;
};
