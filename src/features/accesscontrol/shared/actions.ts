import { shallowEqual } from 'react-redux';
import type { RootState } from '../../../app/store';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import type { VykaAction } from '../../../domain/records/accessControl';
import { i18n, useTranslation } from '../../../i18n/i18n';
import { useChoiceDrawer } from '../../../ui';
import { vykaSelectors } from '../data';
import { VykAction } from '../data/vyka.constants';
import { useCurrentList, useShownList } from './useCurrentList';

/**
 * For its built-in choices the cloud sends translation keys in braces. The name of a user's device may contain a brace
 * too, so the key has to exist.
 */
export const translateCloudLabel = (label?: string) => {
  const key = `VYKA_MODULE_SETTINGS.${label}`;
  return label?.includes('{') && i18n.exists(key) ? i18n.t(key) : (label ?? '');
};

/** The two action slots of a contact, a keypad code or a tag. */
export const actionSlotsOf = (record?: { Actions?: number[] }) => [
  record?.Actions?.[0] ?? VykAction.NO_ACTION,
  record?.Actions?.[1] ?? VykAction.NO_ACTION,
];

export const countActions = (record: { Actions?: number[] }) =>
  record.Actions?.filter((id) => id !== VykAction.NO_ACTION).length ?? 0;

/** The labels of some actions, and the drawer to choose one of them. */
export const useActionChoice = (select: (state: RootState) => VykaAction[]) => {
  const { t } = useTranslation();
  const { getState } = useAppStore();
  const openChoice = useChoiceDrawer();
  const makeCurrent = useCurrentList();
  const actions = useAppSelector(select, shallowEqual);
  useShownList('actions');

  return {
    getTranslateActionLabel: (actionId: number) =>
      translateCloudLabel(actions.find(({ id }) => id === actionId)?.description),

    /** A record cannot have the same action in both slots: `other`, the action in the other slot, is not offered. */
    onActionSelectionPress: async (current: number, other: number, onSelect: (actionId: number) => void) => {
      const isChosen = current >= 0 && current !== VykAction.NO_ACTION;
      if (!(await makeCurrent('actions', isChosen ? current : undefined))) return;
      const items = select(getState())
        .filter(({ id }) => other === VykAction.NO_ACTION || id !== other)
        .map(({ id, description }) => ({ id: String(id), description: translateCloudLabel(description) }));
      const chosen = items.find(({ id }) => id === String(current));
      openChoice({
        title: t('VYKA_MODULE_TONE.ACTION'),
        options: items,
        selected: chosen,
        onChoice: ({ id }) => onSelect(Number(id)),
      });
    },
  };
};

export const useActionsOf = (kind: 'contacts' | 'keypads' | 'tags') =>
  useActionChoice((state) => vykaSelectors.action.getFilteredActions(state, kind));
