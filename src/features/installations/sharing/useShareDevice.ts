/*
 * Keeps the chosen quota as a select option and opens a drawer to change it. A choice in the
 * drawer goes straight into the state, and callers turn its text id back into a number.
 */
import { useState } from 'react';
import { useTranslation } from '../../../i18n/i18n';
import { type SelectOption, useChoiceDrawer } from '../../../ui';

const choiceOf = (quota: number): SelectOption => ({ id: String(quota), description: String(quota) });

const QUOTA_CHOICES = [1, 2, 3, 4, 5].map(choiceOf);

/** The choice of how many remote devices a final user may have. */
export const useShareDevice = (initialQuota = 1) => {
  const { t } = useTranslation();
  const choose = useChoiceDrawer();
  // `initialQuota` counts on the first render only. It need not be among the choices: a start of 0
  // is shown until another is picked.
  const [selectedItem, setSelectedItem] = useState(choiceOf(initialQuota));

  const openRemoteAccessDrawer = () =>
    choose({
      title: t('MANAGE_LICENSES.PLACEHOLDER'),
      keepMaxHeight: false,
      options: QUOTA_CHOICES,
      selected: selectedItem,
      isSearchable: false,
      onChoice: setSelectedItem,
    });

  return { openRemoteAccessDrawer, selectedItem };
};
