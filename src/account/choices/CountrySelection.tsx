/*
 * Shows a searchable list of countries and reports the one that is pressed. The typed text lives
 * in local state and filters the imported list on each render. A pressed row hands back just its
 * dial code, which is looked up again in the full list, so the caller receives a whole country
 * record.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { Inputs, InputTypes, PADDING, RowSeparator, Text } from '../../ui';
import { CountrySection } from './CountrySection';
import countries from './countries.json';

export type Country = {
  /**
   * The search compares against this name as it is stored, so a country is found by this spelling
   * even when the app runs in another language.
   */
  name: string;
  /** Two letters in lower case */
  iso2: string;
  /** Digits only */
  dialCode: string;
};

interface CountrySelectionProps {
  /**
   * The argument is optional because the record comes from a `find`, whose result type includes
   * undefined.
   */
  onElementSelected: (country?: Country) => void;
  showDialCodes?: boolean;
}

/** All countries, to choose a dial code from in the bottom sheet. */
export const CountrySelection = ({ onElementSelected, showDialCodes = false }: CountrySelectionProps) => {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  // Both sides are lowered, so "ITA" finds "Italy", and the text may stand anywhere in the name.
  // An empty search is contained in every name and shows the whole list. Spaces are not trimmed.
  const shown = countries.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()));

  // Several countries can share a dial code. The first of them is selected.
  const select = (dialCode: string) => onElementSelected(countries.find((country) => country.dialCode === dialCode));

  return (
    <View style={styles.container}>
      <Inputs
        type={InputTypes.SEARCH}
        id="Search"
        placeholder={t('COUNTRY_SELECTION.SEARCH.PLACEHOLDER')}
        value={search}
        setValue={setSearch}
      />
      <Text>
        {shown.length} {t('COUNTRY_SELECTION.RESULTS')}
      </Text>
      <FlatList
        data={shown}
        keyExtractor={({ iso2 }) => iso2}
        renderItem={({ item: { name, iso2, dialCode } }) => (
          <>
            <CountrySection
              countryCode={dialCode}
              countryName={name}
              iso={iso2}
              showPrefix={showDialCodes}
              onSelected={select}
            />
            <RowSeparator />
          </>
        )}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.rows}
        style={styles.list}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1, gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  list: { flexGrow: 1, flexShrink: 1 },
  rows: { gap: 4 },
});
