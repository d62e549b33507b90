/*
 * Supplies the list with groups and single board users, narrowed to the selected chip. The store's
 * list is grouped first and filtered second, in separate memos, so choosing a chip does not group
 * again. The selection is kept as the translated text of a chip and turned back into a type on
 * each render, so the texts have to differ from each other in every language.
 */
import { useMemo, useState } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { CodeBoardusersFromName } from '../../../domain/enumerations/boardUsers';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { groupTransmitters, isGroupOfType } from './groups';

/** The `id` of a filter is the type of board user that it shows. Only the first filter shows all types. */
const FILTERS = [
  { id: 1, key: 'AUTOMATION_DETAILS.FILTER_ITEM_ONE' },
  { id: CodeBoardusersFromName['Rolling code'], key: 'AUTOMATION_DETAILS.FILTER_ITEM_TWO' },
  { id: CodeBoardusersFromName['New Fixed Code'], key: 'AUTOMATION_DETAILS.FILTER_ITEM_THREE' },
  { id: CodeBoardusersFromName.Keyboard, key: 'AUTOMATION_DETAILS.FILTER_ITEM_FOUR' },
  { id: CodeBoardusersFromName.Transponder, key: 'AUTOMATION_DETAILS.FILTER_ITEM_FIVE' },
] as const;

/** An automation's remote controls and single board users, filtered by the chip whose text is `selectedButton`. */
export const useDeviceGroupsAndFilters = (automationId: number) => {
  const { t } = useTranslation();
  const transmitters = useAppSelector((state) => installationsSelectors.getTransmitters(state, automationId));
  const all = t('TRANSMITTER_LIST.FILTER_ITEM_ONE');
  const unnamed = t('NO_NAME_DEVICE.GROUP');
  const [selectedButton, setSelectedButton] = useState<string>(all);

  const filtersData = FILTERS.map(({ id, key }) => ({ id, text: t(key) }));
  // `undefined` means no filtering. A text that belongs to no chip becomes -1 instead, so it does
  // not fall back to the complete lists.
  const type = selectedButton === all ? undefined : (filtersData.find(({ text }) => text === selectedButton)?.id ?? -1);

  const { groups, ungrouped } = useMemo(() => groupTransmitters(transmitters, unnamed), [transmitters, unnamed]);
  // Groups are matched by isGroupOfType, which lets one filter pass several types; single board
  // users need exactly the type of the chip.
  const filtered = useMemo(
    () => ({
      filteredGroups: type === undefined ? groups : groups.filter((group) => isGroupOfType(group, type)),
      filteredTransmittersNoGroup: type === undefined ? ungrouped : ungrouped.filter((single) => single.type === type),
    }),
    [groups, ungrouped, type],
  );

  return {
    ...filtered,
    filtersData,
    selectedButton,
    setSelectedButton,
    transmitters,
    errorTransmitterInfo: useAppSelector((state) => !!installationsSelectors.getTransmitterInfoError(state)),
  };
};
