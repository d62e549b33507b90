/*
 * Joins the store, the search, the drawers and the save and delete operations for the keypad codes
 * of one gateway. Changes go through `apply` or `applyEdit` from `useRecordChanges`, and the
 * screens call what is returned here instead of dispatching themselves.
 */
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import type { VykaKeypad, VykaKeypadRequest } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { vykaAsync, vykaSelectors } from '../data';
import { useActionsOf } from '../shared/actions';
import { checkKeypadCode, KEYPAD_CODE_LENGTH } from '../shared/codeRules';
import { codeRequestOf } from '../shared/requests';
import { byDescription, useSearch } from '../shared/search';
import { useDeleteDrawers } from '../shared/useDeleteDrawers';
import { useRecordChanges } from '../shared/useRecordChanges';
import { mergeEdit } from '../validity/mergeEdit';

/** The keypad codes of an access-control gateway. */
export const useKeypad = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const [keypads, onFilterList] = useSearch(useAppSelector(vykaSelectors.keypad.getKeypadList), byDescription);
  const { refresh, apply, applyEdit } = useRecordChanges('keypad');

  /** `keypad` is the code as it was when the form was opened, or undefined for a new one. */
  const onSavePress = (form: VykaKeypadRequest, keypad?: VykaKeypad, onSaved?: () => void) => {
    // A new code has no earlier state to merge with, so the form is sent as it is.
    if (!keypad) return apply(() => dispatch(vykaAsync.addKeypad({ gatewayId, body: form })), onSaved);
    // `applyEdit` calls this with the code as it is held at the time of saving, which may differ
    // from the one the form was opened with.
    const edit = (held: VykaKeypad) => {
      // The opened code shows which fields the user changed. If it was 'Painter', the form says
      // 'Renamed' and others have meanwhile set a new `Code`, the body has the new name and the
      // others' code.
      const body = mergeEdit(form, codeRequestOf(keypad), codeRequestOf(held));
      return dispatch(vykaAsync.editKeypad({ gatewayId, keypadId: keypad.ObjId, body }));
    };
    return applyEdit(keypad.ObjId, edit, onSaved);
  };

  /** Deletes one code, or all of them when `keypadId` is undefined. */
  const deleteKeypad = (keypadId?: string) =>
    apply(() =>
      keypadId === undefined
        ? dispatch(vykaAsync.deleteKeypads({ gatewayId }))
        : dispatch(vykaAsync.deleteKeypad({ gatewayId, keypadId })),
    );

  return {
    ...useActionsOf('keypads'),
    ...useDeleteDrawers(deleteKeypad, { all: 'VYKA_KEYPAD.DELETE_ALL', confirmAll: 'VYKA_KEYPAD.DELETE_ALL_CONFIRM' }),
    ...useAppSelector(vykaSelectors.keypad.getKeypadCounters),
    loader: useAppSelector(vykaSelectors.keypad.getKeypadLoader),
    keypads,
    onFilterList,
    fetchKeypads: refresh,
    checkCode: checkKeypadCode,
    // The length limits fill the placeholders of the text, so the message follows the rule.
    badCodeLabel: () => t('VYKA_KEYPAD.MESSAGE_CODE', KEYPAD_CODE_LENGTH),
    onSavePress,
    deleteKeypad,
  };
};
