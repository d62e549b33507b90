/*
 * Shows the active filters of the installations as a row of chips. The filters come from the
 * store, those with a truthy value become chips, and closing a chip dispatches the unset value of
 * its key, so that the next render leaves it out.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { InstallationFilters } from '../../domain/records/installations';
import { type Translate, useTranslation } from '../../i18n/i18n';
import { PADDING } from '../../ui';
import { useAppDispatch, useAppSelector } from '../storeHooks';
import { SelectableTextButton } from './SelectableTextButton';

type Filter = Parameters<typeof installationsActions.setInstallationsFiltersKey>[0];

/**
 * The flags need a translated label, since their value is just true. The connection type brings
 * its own text, and the automation number is its own label.
 */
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
    default:
      return value;
  }
};

/**
 * Required makes the compiler ask for an entry for each filter, so a new one cannot lack its unset
 * value. The values have to be falsy, or the chip would stay after it was closed.
 */
const UNSET: Required<{ [Key in keyof InstallationFilters]: unknown }> = {
  supportRequest: false,
  isAdministrator: false,
  isAssociated: false,
  automationNumber: '',
  connectionType: undefined,
};

/** The filters that narrow the list of installations, each with a way to take it off. */
export const FilterChips = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const filters = useAppSelector(installationsSelectors.getFilters) ?? {};
  // Object.entries loses the tie between a key and the type of its value, hence the cast. False,
  // empty texts and undefined are dropped, so a filter that was reset but is still in the store
  // gives no chip.
  const chips = Object.entries(filters)
    .map(([key, value]) => ({ key, value }) as Filter)
    .filter(({ value }) => value);

  if (!chips.length) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
      {chips.map((filter) => (
        <SelectableTextButton
          key={filter.key}
          isDarkTheme
          text={labelOf(filter, t)}
          onCloseFilter={() =>
            dispatch(
              installationsActions.setInstallationsFiltersKey({ key: filter.key, value: UNSET[filter.key] } as Filter),
            )
          }
        />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({ chips: { gap: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT } });
