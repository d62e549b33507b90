/*
 * Lets the user tick open and closed requests in a drawer and hands the choice over on Apply. The
 * ticks are local state, so the list behind the drawer stays as it is until the button calls
 * `onButtonPress`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, CheckboxText, DrawerScroll, PADDING, RowSeparator } from '../../../ui';
import { NO_FILTERS, type RequestFilters } from './requestFilters';

interface SupportRequestFiltersProps {
  /** The filters that are ticked at first */
  filters: RequestFilters;
  onButtonPress: (ticked: RequestFilters) => void;
}

export const SupportRequestFilters = ({ filters, onButtonPress }: SupportRequestFiltersProps) => {
  const { t } = useTranslation();
  // `filters` is read on the first render only; a later change of the prop does not move the
  // ticks.
  const [ticked, setTicked] = useState(filters);
  // The setter replaces the whole object, so each press writes both flags: pressing closed while
  // only open is ticked gives true and true.
  const { requestOpen, requestClosed } = ticked;
  // Clears the ticks in the drawer only. The user still has to press Apply for the list to change.
  const onResetFiltersPress = () => setTicked(NO_FILTERS);

  return (
    <DrawerScroll>
      <View style={styles.ticks}>
        <CheckboxText
          text={t('SUPPORT_REQUEST_DRAWER.PENDING')}
          selected={requestOpen}
          onPress={() => setTicked({ requestOpen: !requestOpen, requestClosed })}
        />
        <RowSeparator />
        <CheckboxText
          text={t('SUPPORT_REQUEST_DRAWER.CLOSED')}
          selected={requestClosed}
          onPress={() => setTicked({ requestOpen, requestClosed: !requestClosed })}
        />
        <RowSeparator />
      </View>
      <ButtonFooter link={{ text: t('SUPPORT_REQUEST_DRAWER.LINK'), onPress: onResetFiltersPress }}>
        <ButtonText onPress={() => onButtonPress(ticked)}>{t('GLOBAL.APPLY')}</ButtonText>
      </ButtonFooter>
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({ ticks: { gap: 4, marginBottom: 24, paddingHorizontal: PADDING.DEFAULT } });
