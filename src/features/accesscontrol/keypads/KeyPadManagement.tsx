/*
 * Shows the keypad codes of one gateway as a searchable list. `useKeypad` supplies the codes, the
 * counters and the drawer for deleting all, and `AccessList` lays them out. Pressing a row opens
 * the form with that code; adding opens it with the device alone, which the form takes as a new
 * code. While the gateway is being programmed, adding and deleting all are off, but rows still
 * open.
 */
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { chipVariantOf } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { AccessList, percentageOf } from '../shared/AccessList';
import { countActions } from '../shared/actions';
import { ItemWithChip } from '../shared/ItemWithChip';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useKeypad } from './useKeypad';

export const KeyPadManagement = ({ navigation, route }: VykaStackProps<VykaStackScreen.KEYPAD_MANAGEMENT>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  // `current` and `max` are counters from the store, not the length of `keypads`, so a search
  // leaves the header's numbers alone.
  const { keypads, current, max, loader, fetchKeypads, onFilterList, openDeleteAllDrawer } = useKeypad({
    deviceId: device.id,
  });

  return (
    <AccessList
      header={{
        device,
        title: t('VYKA_KEYPAD.TITLE'),
        description: t('VYKA_KEYPAD.CODES', { num: current }),
        totalPercentage: t('VYKA_KEYPAD.TOTAL', { num: max }),
        progressPercentage: percentageOf({ current, max }),
        onSearch: onFilterList,
        // With no code listed, or during programming, the press ends here without opening a
        // drawer.
        hasDots: () => !isProgramming && keypads.length > 0 && openDeleteAllDrawer(),
      }}
      name="keypad"
      items={keypads}
      keyOf={({ ObjId }) => ObjId}
      renderRow={(keypad) => (
        <ItemWithChip
          title={keypad.Description}
          description={keypad.Code}
          chip={t('VYKA_KEYPAD.CONTACT', { num: countActions(keypad) })}
          variantChip={chipVariantOf(countActions(keypad))}
          onPress={() => navigation.navigate(VykaStackScreen.KEYPAD_ADD_EDIT, { device, keypad })}
        />
      )}
      emptyText={t('VYKA_KEYPAD.EMPTY_LIST')}
      isLoading={loader}
      onRefresh={fetchKeypads}
      onAdd={isProgramming ? undefined : () => navigation.navigate(VykaStackScreen.KEYPAD_ADD_EDIT, { device })}
    />
  );
};
