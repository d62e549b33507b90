/*
 * Shows the contacts of one gateway as a searchable list whose rows open a contact for editing.
 * The device comes from the route parameters, and `useContact` gets just its id; the list,
 * counters, loading flag and callbacks that it returns go straight into `AccessList`. While
 * `isProgramming` is true, adding and deleting all are held back, whereas searching, refreshing
 * and opening a row keep their callbacks.
 */
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { chipVariantOf } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { AccessList, percentageOf } from '../shared/AccessList';
import { countActions } from '../shared/actions';
import { ItemWithChip } from '../shared/ItemWithChip';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useContact } from './useContact';

export const ContactManagement = ({ navigation, route }: VykaStackProps<VykaStackScreen.CONTACT_MANAGEMENT>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  const { contactList, counters, loader, fetchContacts, onFilterList, openDeleteAllDrawer } = useContact({
    deviceId: device.id,
  });

  return (
    <AccessList
      header={{
        device,
        title: t('VYKA_CONTACT.TITLE'),
        description: t('VYKA_CONTACT.NUMBERS', { num: counters.current }),
        totalPercentage: t('VYKA_CONTACT.TOTAL', { num: counters.max }),
        progressPercentage: percentageOf(counters),
        onSearch: onFilterList,
        // The short circuit makes the call do nothing while the gateway is being programmed or
        // when the list on the screen has no rows.
        hasDots: () => !isProgramming && contactList.length > 0 && openDeleteAllDrawer(),
      }}
      name="contact"
      items={contactList}
      keyOf={({ ObjId }) => ObjId}
      renderRow={(contact) => (
        <ItemWithChip
          title={contact.Name}
          description={`${t('VYKA_CONTACT.PHONE')}: ${contact.Phone ?? ''}`}
          chip={t('VYKA_CONTACT.ACTIONS', { num: countActions(contact) })}
          variantChip={chipVariantOf(countActions(contact))}
          onPress={() => navigation.navigate(VykaStackScreen.CONTACT_ADD_EDIT, { device, contact })}
        />
      )}
      emptyText={t('VYKA_CONTACT.EMPTY_LIST')}
      isLoading={loader}
      onRefresh={fetchContacts}
      onAdd={isProgramming ? undefined : () => navigation.navigate(VykaStackScreen.CONTACT_ADD_EDIT, { device })}
    />
  );
};
