import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import type { VykaDtmfTone, VykaDtmfToneRequest } from '../../../domain/records/accessControl';
import { vykaAsync, vykaSelectors } from '../data';
import { checkToneCode } from '../shared/codeRules';
import { useSearch } from '../shared/search';
import { useListChanges } from '../shared/useChange';

const descriptionOf = ({ description }: VykaDtmfTone) => description;

/** The DTMF tones of a gateway: the keys that a called person can press to run an action. */
export const useTone = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const dispatch = useThunkDispatch();
  const [tones, onFilterList] = useSearch(useAppSelector(vykaSelectors.tone.getToneList), descriptionOf);
  const counters = useAppSelector(vykaSelectors.tone.getToneCounters);
  const { refresh, apply } = useListChanges(() => dispatch(vykaAsync.fetchTones({ gatewayId })));

  return {
    toneFixed: tones.filter(({ fixed }) => fixed === true),
    toneNotFixed: tones.filter(({ fixed }) => fixed === false),
    current: counters?.current ?? 0,
    max: counters?.max ?? 0,
    actions: useAppSelector(vykaSelectors.action.getDtmfToneActions),
    onFilterList,
    fetchTones: refresh,
    checkCode: checkToneCode,

    onSavePress: (body: VykaDtmfToneRequest, dtmftoneId?: string, after?: () => void) =>
      apply(
        dtmftoneId
          ? dispatch(vykaAsync.editTone({ gatewayId, dtmftoneId, body }))
          : dispatch(vykaAsync.addTone({ gatewayId, body })),
        after,
      ),

    /** Refused without an identifier. */
    deleteTone: (dtmftoneId = '', after?: () => void) =>
      apply(dispatch(vykaAsync.deleteTone({ gatewayId, dtmftoneId })), after),
  };
};
