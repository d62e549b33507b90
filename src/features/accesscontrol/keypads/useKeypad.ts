import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import type { VykaKeypadRequest } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { vykaAsync, vykaSelectors } from '../data';
import { useActionsOf } from '../shared/actions';
import { checkKeypadCode, KEYPAD_CODE_LENGTH } from '../shared/codeRules';
import { byDescription, useSearch } from '../shared/search';
import { useListChanges } from '../shared/useChange';
import { useDeleteDrawers } from '../shared/useDeleteDrawers';

/** The codes that open at a gateway's keypad. */
export const useKeypad = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const [keypads, onFilterList] = useSearch(useAppSelector(vykaSelectors.keypad.getKeypadList), byDescription);
  const { refresh, apply } = useListChanges(() => dispatch(vykaAsync.fetchKeypads({ gatewayId })));

  const onSavePress = (body: VykaKeypadRequest, keypadId?: string, after?: () => void) =>
    apply(
      keypadId
        ? dispatch(vykaAsync.editKeypad({ gatewayId, keypadId, body }))
        : dispatch(vykaAsync.addKeypad({ gatewayId, body })),
      after,
    );

  /** All codes without an identifier. */
  const deleteKeypad = (keypadId?: string, after?: () => void) =>
    apply(
      keypadId === undefined
        ? dispatch(vykaAsync.deleteKeypads({ gatewayId }))
        : dispatch(vykaAsync.deleteKeypad({ gatewayId, keypadId })),
      after,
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
    badCodeLabel: () => t('VYKA_KEYPAD.MESSAGE_CODE', KEYPAD_CODE_LENGTH),
    onSavePress,
    deleteKeypad,
  };
};
