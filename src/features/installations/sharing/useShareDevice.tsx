/*
 * Keeps the chosen quota as a select item and opens a bottom sheet with the possible numbers. The
 * list in the sheet reports a choice through its button, and the state changes only then, so
 * dismissing the sheet keeps the former quota.
 */
import { useState } from 'react';
import { useTranslation } from '../../../i18n/i18n';
import { ListItemSelectDrawer, type SelectItem, useBottomSheet } from '../../../ui';

/**
 * The number serves as both key and label: 3 gives the id "3" and the description "3".
 */
const choiceOf = (quota: number): SelectItem => ({ id: String(quota), description: String(quota) });

const QUOTA_CHOICES = [1, 2, 3, 4, 5].map(choiceOf);

/** The choice of how many remote devices a final user may have. */
export const useShareDevice = (initialQuota = 1) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  // Later changes of `initialQuota` have no effect, since React uses it on the first render only.
  const [selectedItem, setSelectedItem] = useState(choiceOf(initialQuota));

  const openRemoteAccessDrawer = () =>
    open({
      title: t('MANAGE_LICENSES.PLACEHOLDER'),
      content: (
        <ListItemSelectDrawer
          dataSource={QUOTA_CHOICES}
          initialValue={selectedItem}
          isSearchable={false}
          button={{ variant: 'primary' }}
          onButtonPress={(choice) => {
            close();
            setSelectedItem(choice);
          }}
        />
      ),
    });

  return { openRemoteAccessDrawer, selectedItem };
};
