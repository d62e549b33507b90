import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { keepUnedited } from '../../../domain/keepUnedited';
import type { VykaDtmfTone, VykaDtmfToneRequest } from '../../../domain/records/accessControl';
import { vykaAsync, vykaSelectors } from '../data';
import { checkToneCode } from '../shared/codeRules';
import { toneRequestOf } from '../shared/requests';
import { useSearch } from '../shared/search';
import { useRecordChanges } from '../shared/useRecordChanges';

const descriptionOf = ({ description }: VykaDtmfTone) => description;

/** The DTMF tones of a gateway: the keys that a called person can press to run an action. */
export const useTone = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const dispatch = useThunkDispatch();
  const [tones, onFilterList] = useSearch(useAppSelector(vykaSelectors.tone.getToneList), descriptionOf);
  const counters = useAppSelector(vykaSelectors.tone.getToneCounters);
  const { refresh, apply, applyEdit } = useRecordChanges('dtmfTones');

  return {
    toneFixed: tones.filter(({ fixed }) => fixed === true),
    toneNotFixed: tones.filter(({ fixed }) => fixed === false),
    current: counters?.current ?? 0,
    max: counters?.max ?? 0,
    onFilterList,
    fetchTones: refresh,
    checkCode: checkToneCode,

    /** `tone` is the tone as it was when the form was opened, or undefined for a new one. */
    onSavePress: (form: VykaDtmfToneRequest, tone?: VykaDtmfTone, onSaved?: () => void) => {
      if (!tone) return apply(() => dispatch(vykaAsync.addTone({ gatewayId, body: form })), onSaved);
      const edit = (held: VykaDtmfTone) => {
        const body = keepUnedited(form, toneRequestOf(tone), toneRequestOf(held));
        return dispatch(vykaAsync.editTone({ gatewayId, dtmftoneId: tone.objId, body }));
      };
      return applyEdit(tone.objId, edit, onSaved);
    },

    /** Refused without an identifier. */
    deleteTone: (dtmftoneId = '', onDeleted?: () => void) =>
      apply(() => dispatch(vykaAsync.deleteTone({ gatewayId, dtmftoneId })), onDeleted),
  };
};
