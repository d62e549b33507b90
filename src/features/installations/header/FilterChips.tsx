/*
 * Turns the filters held in the store into a row of removable chips. Each stored key and value
 * becomes a pair, pairs with an empty value are dropped, and labelOf gives the rest their text.
 * Closing a chip writes that filter's neutral value back to the store, and the new state redraws
 * the row without it.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { type Translate, useTranslation } from '../../../i18n/i18n';
import { PADDING } from '../../../ui';
import { NO_FILTERS } from '../list/installationFilters';
import { SelectableTextButton } from './SelectableTextButton';

/**
 * Taken from the action's parameter, so that a key keeps the value type that belongs to it.
 */
type Filter = Parameters<typeof installationsActions.setInstallationsFiltersKey>[0];

const labelOf = ({ key, value }: Filter, t: Translate) => {
  switch (key) {
    case 'isAdministrator':
      return t('INSTALLATIONS_FILTERS.CHECKBOX_ONE');
    case 'isAssociated':
      return t('INSTALLATIONS_FILTERS.CHECKBOX_TWO');
    case 'supportRequest':
      return t('INSTALLATIONS_FILTERS.SUPPORT');
    case 'connectionType':
      return value?.text;
    // The other filters hold text that can be shown as it is, such as "10-30".
    default:
      return value;
  }
};

/** The filters that are set on the list of installations, each with a button that removes it. */
export const FilterChips = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const filters = useAppSelector(installationsSelectors.getFilters) ?? {};
  // Object.entries loses the link between key and value, hence the cast. A filter set to false or
  // to an empty text counts as not set.
  const chips = Object.entries(filters)
    .map(([key, value]) => ({ key, value }) as Filter)
    .filter(({ value }) => value);

  // Resets the filter to its value in NO_FILTERS instead of deleting the key.
  const takeOff = ({ key }: Filter) =>
    dispatch(installationsActions.setInstallationsFiltersKey({ key, value: NO_FILTERS[key] } as Filter));

  if (!chips.length) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
      {chips.map((filter) => (
        <SelectableTextButton
          key={filter.key}
          isDarkTheme
          text={labelOf(filter, t)}
          onCloseFilter={() => takeOff(filter)}
        />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({ chips: { gap: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT } });
