/*
 * Lists the units of one device and leads to the form for a new or a chosen one. `useUnit`
 * supplies the searched list, the counters and the loading state, and `AccessList` draws them. The
 * call list reaches the form through the store and not through the route, so both ways into the
 * form set it there first.
 */
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppDispatch } from '../../../app/storeHooks';
import type { VykaUnit } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { chipVariantOf } from '../../../ui';
import { vykaActions } from '../data';
import type { VykaStackProps } from '../routes';
import { AccessList, percentageOf } from '../shared/AccessList';
import { ItemWithChip } from '../shared/ItemWithChip';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useUnit } from './useUnit';

export const UnitManagement = ({ navigation, route }: VykaStackProps<VykaStackScreen.UNIT_MANAGEMENT>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isProgramming = useIsProgramming(device);
  const { unitList, counters, loader, fetchUnits, onFilterList, openDeleteAllDrawer } = useUnit({
    deviceId: device.id,
  });

  // The form compares the store's call list with that of `unit`, so the store is filled before the
  // form opens. With entries left from another unit, the form would show a changed list and could
  // save it here.
  const openUnit = (unit: VykaUnit) => {
    dispatch(vykaActions.setTempContactsOfUnit(unit.Contacts ?? []));
    navigation.navigate(VykaStackScreen.UNIT_ADD_EDIT, { device, unit });
  };

  // A new unit must start with an empty call list, so entries from an earlier form are cleared
  // first.
  const add = () => {
    dispatch(vykaActions.clearTempContactsOfUnit());
    navigation.navigate(VykaStackScreen.UNIT_ADD_EDIT, { device });
  };

  // A unit without contacts counts as 0, which also chooses the look of the chip.
  const renderRow = (unit: VykaUnit) => {
    const num = unit.Contacts?.length ?? 0;
    return (
      <ItemWithChip
        title={unit.Name}
        description={unit.Description}
        chip={t('VYKA_UNIT.CONTACT', { num })}
        variantChip={chipVariantOf(num)}
        onPress={() => openUnit(unit)}
      />
    );
  };

  return (
    <AccessList
      header={{
        device,
        title: t('VYKA_UNIT.TITLE'),
        description: t('VYKA_UNIT.UNITS', { num: counters.current }),
        totalPercentage: t('VYKA_UNIT.TOTAL', { num: counters.max }),
        progressPercentage: percentageOf(counters),
        onSearch: onFilterList,
        hasDots: isProgramming ? undefined : openDeleteAllDrawer,
      }}
      name="unit"
      items={unitList}
      keyOf={({ ObjId }) => ObjId}
      renderRow={renderRow}
      emptyText={t('VYKA_UNIT.EMPTY_LIST')}
      isLoading={loader}
      onRefresh={fetchUnits}
      onAdd={isProgramming ? undefined : add}
    />
  );
};
