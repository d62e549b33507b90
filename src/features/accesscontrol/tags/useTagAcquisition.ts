import { useCallback, useEffect, useRef } from 'react';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { VykaTagRequest } from '../../../domain/records/accessControl';
import { vykaActions, vykaAsync, vykaSelectors } from '../data';
import { useChange } from '../shared/useChange';
import { nextTag, readTags } from './tagReading';

/** The pause in milliseconds after a scanned code, which is usually still in front of the camera. */
export const DELAY_SCAN_TAG = 5000;

/** The tags that were read and are not saved yet. They are in the store, since several screens work on them. */
export const useTagAcquisition = (gatewayId: number) => {
  const { dispatch, getState } = useAppStore();
  const { open, openErrorToast } = useHelperToast();
  const change = useChange();
  const tags = useAppSelector(vykaSelectors.tag.getTempTags);
  const endLoop = useRef<() => void>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(pause.current), []);

  const setTags = useCallback((list: VykaTagRequest[]) => void dispatch(vykaActions.setTempTags(list)), [dispatch]);

  const addTag = (fromQr: boolean, code: string, template: VykaTagRequest) => {
    const held = vykaSelectors.tag.getTempTags(getState());
    const tag = nextTag(held, template, code);
    if (!tag)
      return open({
        type: 'error',
        title: 'GLOBAL.STATUS_ERROR',
        subtitle: 'GLOBAL.ERRORS_MESSAGE.VYKA_TAG_CODE_SAME',
      });
    setTags([...held, tag]);
    open({ type: 'success', title: fromQr ? 'VYKA_TAG.SUCCESS_ACQUIRE_QRCODE' : 'VYKA_TAG.SUCCESS_ACQUIRE_RFID' });
  };

  const onReadCode = (
    fromQr: boolean,
    code: string,
    template: VykaTagRequest,
    delay = DELAY_SCAN_TAG,
    after?: () => void,
  ) => {
    if (code) addTag(fromQr, code, template);
    if (!after) return;
    clearTimeout(pause.current);
    pause.current = setTimeout(after, delay);
  };

  const startAcquire = (template: VykaTagRequest) => {
    endLoop.current?.();
    endLoop.current = readTags(dispatch, gatewayId, {
      onCode: (code) => onReadCode(false, code, template),
      onFailure: ({ code, message }) => openErrorToast(code, message),
    });
  };

  const stopAcquire = () => {
    endLoop.current?.();
    dispatch(vykaAsync.stopTagAcquire({ gatewayId }));
  };

  /** Adds all tags. After a failure only the refused ones are left, and `onSaved` does not run. */
  const onMultipleAdd = async (onSaved?: () => void) => {
    const areSaved = await change(async () => {
      const outcomes = await Promise.all(tags.map((body) => dispatch(vykaAsync.addTag({ gatewayId, body }))));
      // Fetch the tags even when one was refused: the others are stored, and allow access.
      await dispatch(vykaAsync.fetchTags({ gatewayId }));
      const isRefused = (index: number) => outcomes[index].meta.requestStatus === 'rejected';
      setTags(tags.filter((_, index) => isRefused(index)));
      const refused = outcomes.find((_, index) => isRefused(index));
      if (refused) throw refused.payload;
    });
    if (areSaved) onSaved?.();
  };

  return { tags, setTags, onReadCode, startAcquire, stopAcquire, onMultipleAdd };
};
