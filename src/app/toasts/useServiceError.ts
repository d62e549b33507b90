/*
 * Binds `translateError` to the service errors in the store. The function keeps its identity until
 * that list changes, so callbacks that depend on it stay stable too.
 */
import { useCallback } from 'react';
import { installationsSelectors } from '../../domain/installations';
import { useAppSelector } from '../storeHooks';
import { type ErrorCode, translateError } from './errorTexts';

export const useServiceError = () => {
  const serviceErrors = useAppSelector(installationsSelectors.getServiceErrors);

  const getTranslatedErrorByCode = useCallback(
    (code?: ErrorCode, message?: string, position?: number, transmitterType?: number) =>
      translateError(serviceErrors, code, message, position, transmitterType),
    [serviceErrors],
  );

  return { serviceErrors, getTranslatedErrorByCode };
};
