/*
 * Shows a search field, a list of places and a button that hands the chosen place to the caller.
 * The state and the requests live in usePlaceSearch; this component only draws them and passes the
 * user's actions on. Typing or pressing the current-location row fills the suggestions, and
 * pressing a suggestion fetches its details. The button stays disabled until those details make a
 * complete place, which onProceedPress then receives.
 */
import { Keyboard, StyleSheet, View, type ViewProps } from 'react-native';
import { useLocation } from '../../../app/network';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  CircularProgressIndicator,
  COLORS,
  DrawerScroll,
  Icon,
  Inputs,
  InputTypes,
  PADDING,
  Text,
  Touchable,
} from '../../../ui';
import { type ChosenPlace, usePlaceSearch } from './usePlaceSearch';

interface LocationDrawerProps extends ViewProps {
  /**
   * Serves only as the placeholder: the field starts empty and no search is made for it.
   */
  initialAddress?: string;
  /**
   * Receives a place that has coordinates and a formatted address, never a bare suggestion.
   */
  onProceedPress: (place: ChosenPlace) => void;
}

/** Lets the user search for the address of an installation. The caller closes the sheet. */
export const LocationDrawer = ({ initialAddress, onProceedPress, style, ...others }: LocationDrawerProps) => {
  const { t } = useTranslation();
  const { openGeolocationDrawerOff } = useLocation();
  // The callback runs when the phone's position cannot be read after a press on the
  // current-location row.
  const { text, suggestions, isBusy, chosen, type, searchHere, pick } = usePlaceSearch(openGeolocationDrawerOff);

  return (
    <View {...others} style={[styles.drawer, style]}>
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t('LOCALIZATION_DRAWER.TITLE')}
      </Text>
      <Inputs
        type={InputTypes.SEARCH}
        id="place"
        placeholder={initialAddress || t('GLOBAL.ADDRESS')}
        value={text}
        setValue={type}
      />
      <DrawerScroll style={styles.list}>
        <Touchable onPress={searchHere} style={styles.row}>
          <Icon name="location" color="bluette" />
          <Text type="TEXT_L8" customStyle={styles.text}>
            {t('GLOBAL.CURRENT_LOCATION')}
          </Text>
          {isBusy && <CircularProgressIndicator size={20} strokeWidth={2} />}
        </Touchable>
        {suggestions.map((suggestion) => (
          <Touchable
            key={suggestion.id}
            onPress={() => {
              // The keyboard would otherwise keep covering the lower part of the drawer, where the
              // button is.
              Keyboard.dismiss();
              // The row disappears only once the details have arrived with an address, because
              // pick clears the list at that point.
              pick(suggestion);
            }}
            style={styles.row}
          >
            <Text customStyle={styles.text}>{suggestion.description}</Text>
          </Touchable>
        ))}
      </DrawerScroll>
      <ButtonText disabled={!chosen} onPress={() => chosen && onProceedPress(chosen)}>
        {t('GLOBAL.GO_ON')}
      </ButtonText>
    </View>
  );
};

const styles = StyleSheet.create({
  drawer: { flex: 1, gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  title: { textAlign: 'center' },
  list: { flexGrow: 1 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.SMALL,
    paddingVertical: PADDING.SMALL,
    borderBottomWidth: 1,
    borderColor: COLORS.SEPARATOR,
  },
  text: { flex: 1 },
});
