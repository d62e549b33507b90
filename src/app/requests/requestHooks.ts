import axios, { type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';
import { authActions, authAsync, authSelectors } from '../../account';
import { HTTP_REQUEST_ID } from '../../api/httpClients';
import { QIRO_AUTH_API, QIRO_INSTALLATIONS_API, SIGN_UP_URI, URI_DEVICES_STATUS } from '../../api/paths';
import type { ThunkError } from '../../operations/returnError';
import { answerInTime } from '../../platform/answerInTime';
import { debug, error, warning, withoutSecrets } from '../../platform/logger';
import { createWifiWatch } from '../providers/wifiWatch';
import { settingsSelectors } from '../settings';
import type { AppStore } from '../store';
import { fetchDataFailure, fetchDataStart, fetchDataSuccess } from './fetch.slice';

type TrackedRequest = InternalAxiosRequestConfig & { isRetried?: boolean };
type WaitingRequest = { resume: (token: string) => void; fail: (reason: unknown) => void };

const file = 'http-interceptor-provider';

/** The polling of device statuses is neither recorded nor cancelled. */
export const skipFetchDataRequest = (url: string) => url.includes(URI_DEVICES_STATUS);

const isTokenRequest = (url: string) => url.includes(QIRO_AUTH_API.LOGIN) || url.includes(QIRO_AUTH_API.LOGOUT);

const requestIdOf = (config?: InternalAxiosRequestConfig) => String(config?.headers.get(HTTP_REQUEST_ID) ?? '');

const describe = ({ method, url = '' }: InternalAxiosRequestConfig) =>
  `${method?.toUpperCase()} ${withoutSecrets(url)}`;

// Only a refusal by the cloud ends the session. If the network fails during a refresh, the user stays logged in.
const isRefused = ({ code }: ThunkError) => code === 400 || code === 401;

/**
 * Adds the access token and an identifier for cancelling to every cloud request. An expired token is refreshed once for
 * all requests that fail because of it. Returns a function that removes the hooks.
 */
export const installRequestHooks = (client: AxiosInstance, { getState, dispatch }: AppStore) => {
  let isRefreshing = false;
  let waitingRequests: WaitingRequest[] = [];
  const checkWifi = createWifiWatch({ getState, dispatch });

  const bearerToken = () => {
    const login = authSelectors.getLoginData(getState());
    return login && login.expirationAccessToken > Date.now() ? login.accessToken : undefined;
  };

  const onRequest = (config: InternalAxiosRequestConfig) => {
    // A repeated request may have been cancelled while it waited for the new token.
    config.cancelToken?.throwIfRequested();
    const requestId = config.url ?? '';
    const source = axios.CancelToken.source();
    // Screens must not cancel a token refresh, because the cloud may already have invalidated the old token. Nor the
    // upload of an installation: without its answer, the installation would be created a second time.
    const isUpload = requestId === QIRO_INSTALLATIONS_API.UPLOAD_LOCAL_SITE_DATA;
    const isForScreens = !skipFetchDataRequest(requestId) && !isTokenRequest(requestId) && !isUpload;
    if (isForScreens) dispatch(fetchDataStart({ requestId, cancelTokenSource: source }));

    const token = bearerToken();
    const isSigningIn = isTokenRequest(requestId) || requestId.includes(SIGN_UP_URI);
    if (token && !isSigningIn) config.headers.set('Authorization', `Bearer ${token}`);
    config.headers.set(HTTP_REQUEST_ID, requestId);
    config.cancelToken = source.token;
    config.signal ??= getState().fetch.session.signal;
    return config;
  };

  const sendAgain = (config: TrackedRequest, token: string) => {
    config.headers.set('Authorization', `Bearer ${token}`);
    return client(config);
  };

  const logOut = async () => {
    const outcome = await dispatch(authAsync.sendLogout());
    // The cloud has ended the session, so the user is logged out even if the logout request fails.
    if (authAsync.sendLogout.rejected.match(outcome)) dispatch(authActions.setIsLoggedIn(false));
  };

  const refreshAndSendAgain = async (config: TrackedRequest) => {
    const functionName = 'refreshToken';
    isRefreshing = true;
    debug({ file, functionName, message: `Refresh started by ${describe(config)}` });
    try {
      const { accessToken = '' } = (await dispatch(authAsync.loginWithToken()).unwrap()) ?? {};
      for (const request of waitingRequests) request.resume(accessToken);
      return sendAgain(config, accessToken);
    } catch (failure) {
      const { message, code } = failure as ThunkError;
      warning({ file, functionName, message: `Refresh for ${describe(config)} failed: ${message} (${code})` });
      if (isRefused(failure as ThunkError)) logOut();
      for (const request of waitingRequests) request.fail(failure);
      throw failure;
    } finally {
      waitingRequests = [];
      isRefreshing = false;
      debug({ file, functionName, message: 'Refresh ended' });
    }
  };

  const onErrorResponse = async (failure: unknown) => {
    if (axios.isCancel(failure) || !axios.isAxiosError(failure) || !failure.config) throw failure;

    const config: TrackedRequest = failure.config;
    const url = config.url ?? '';
    const status = failure.response?.status;
    if (status !== 401 || config.isRetried || isTokenRequest(url)) {
      if (!skipFetchDataRequest(url)) dispatch(fetchDataFailure({ requestId: requestIdOf(config) }));
      error({ file, functionName: 'onErrorResponse', message: `${describe(config)} answered ${status}` });
      // The phone may have just joined the access point of a device. The store has to know this before the caller
      // handles the failure.
      if (!failure.response && !settingsSelectors.isOffline(getState())) await answerInTime(checkWifi());
      throw failure;
    }

    config.isRetried = true;
    const token = bearerToken();
    // This request was sent with the old token, which another request has refreshed in the meantime.
    if (!isRefreshing && token && config.headers.get('Authorization') !== `Bearer ${token}`) {
      return sendAgain(config, token);
    }
    if (!isRefreshing) return refreshAndSendAgain(config);

    debug({ file, functionName: 'onErrorResponse', message: `${describe(config)} waits for the running refresh` });
    return new Promise((resolve, reject) => {
      waitingRequests.push({ resume: (token) => resolve(sendAgain(config, token)), fail: reject });
    });
  };

  const requestHook = client.interceptors.request.use(onRequest);
  const responseHook = client.interceptors.response.use((answer) => {
    const requestId = requestIdOf(answer.config);
    if (!skipFetchDataRequest(requestId)) dispatch(fetchDataSuccess({ requestId }));
    return answer;
  }, onErrorResponse);

  return () => {
    client.interceptors.request.eject(requestHook);
    client.interceptors.response.eject(responseHook);
  };
};
