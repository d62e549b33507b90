import { useCallback, useEffect, useRef, useState } from 'react';
import { gatewaysApi } from '../../../api';
import type { VirtualAutomationInitRequest } from '../../../api/gateways.api';
import { ResponseCodes } from '../../../api/responseCodes';
import { useRetryFunction } from './useRetryFunction';

interface InitCallbacks {
  /** Called after each attempt that the cloud has answered */
  onRetryGateway?: () => void;
  /** Called before each attempt */
  onRetrySubGateway?: () => void;
  callbackMaxRetryGateway?: () => void;
  callbackMaxRetrySubGateway?: () => void;
  onGatewayInitSuccess?: () => void;
  onSubGatewayInitSuccess?: () => void;
}

const requireSuccess = ({ success, errorMessage }: { success?: boolean; errorMessage?: string | null }) => {
  if (!success) throw new Error(errorMessage ?? undefined);
};

// These three make one attempt. Without an answer they reject with the HTTP client's error: never log the whole error.

const doInitAutomationGateway = async (gatewayId: number, automationId: number) =>
  requireSuccess(await gatewaysApi.doAutomationGatewayInit(gatewayId, automationId));

const doInitAutomationSubGateway = async (gatewayId: number, subGatewayId: number, automationId: number) =>
  requireSuccess(await gatewaysApi.doAutomationSubGatewayInit(gatewayId, subGatewayId, automationId));

const doInitVirtualAutomation = async (automationId: number, body: VirtualAutomationInitRequest) =>
  requireSuccess(await gatewaysApi.doVirtualAutomationInit(automationId, body));

/** Lets the cloud initialise an added device. Retries gateways and sub-gateways, which may not be ready at once. */
export const useDoInitGateway = ({
  maxRetries = 10,
  delay = 2000,
  ...given
}: InitCallbacks & { maxRetries?: number; delay?: number } = {}) => {
  const [retryGatewayStarted, setRetryGatewayStarted] = useState(false);
  const [retrySubGatewayStarted, setRetrySubGatewayStarted] = useState(false);

  // An answer may take a minute. The ref calls the callbacks of the latest render, and none after unmounting.
  const callbacks = useRef<InitCallbacks>(given);
  useEffect(() => {
    callbacks.current = given;
  });
  useEffect(
    () => () => {
      callbacks.current = {};
    },
    [],
  );

  const { retryFunction: retryGateway } = useRetryFunction(
    async ([gatewayId]: [number]) => {
      const answer = await gatewaysApi.doGatewayInit(gatewayId);
      callbacks.current.onRetryGateway?.();
      // The cloud answers with this code when the gateway is already initialised.
      if (Number(answer.errorCode) !== ResponseCodes.RESP_CODE_NOT_ACCEPTABLE) requireSuccess(answer);
      callbacks.current.onGatewayInitSuccess?.();
    },
    { maxRetries, delay, cbMaxRetries: given.callbackMaxRetryGateway },
  );

  const { retryFunction: retrySubGateway } = useRetryFunction(
    async ([gatewayId, subGatewayId]: [number, number]) => {
      callbacks.current.onRetrySubGateway?.();
      requireSuccess(await gatewaysApi.doSubGatewayInit(gatewayId, subGatewayId));
      callbacks.current.onSubGatewayInitSuccess?.();
    },
    { maxRetries, delay, cbMaxRetries: given.callbackMaxRetrySubGateway },
  );

  const startInitGateway = useCallback(
    (gatewayId: number) => {
      setRetryGatewayStarted(true);
      retryGateway(gatewayId);
    },
    [retryGateway],
  );

  const startInitSubGateway = useCallback(
    (gatewayId: number, subGatewayId: number) => {
      setRetrySubGatewayStarted(true);
      retrySubGateway(gatewayId, subGatewayId);
    },
    [retrySubGateway],
  );

  return {
    startInitGateway,
    startInitSubGateway,
    retryGatewayStarted,
    retrySubGatewayStarted,
    setRetryGatewayStarted,
    setRetrySubGatewayStarted,
    doInitAutomationGateway,
    doInitAutomationSubGateway,
    doInitVirtualAutomation,
  };
};
