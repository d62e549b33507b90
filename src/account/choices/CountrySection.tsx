import { StyleSheet, View } from 'react-native';
import { IS_WEB } from '../../platform/phone';
import { COLORS, Icon, PADDING, Text, Touchable } from '../../ui';

interface CountrySectionProps {
  /** The dial code, digits only */
  countryCode: string;
  countryName: string;
  /** Two letters */
  iso: string;
  showPrefix?: boolean;
  onSelected: (countryCode: string) => void;
}

// Phones show the two regional indicator characters of a country code as a flag; not every browser does.
const FIRST_SIGN = 0x1f1e6 - 'a'.charCodeAt(0);
const flagOf = (iso: string) =>
  IS_WEB ? iso.toUpperCase() : String.fromCodePoint(...[...iso].map((letter) => FIRST_SIGN + letter.charCodeAt(0)));

export const CountrySection = ({
  countryCode,
  countryName,
  iso,
  showPrefix = false,
  onSelected,
}: CountrySectionProps) => (
  <Touchable onPress={() => onSelected(countryCode)} style={styles.row}>
    <View aria-hidden style={styles.flag}>
      <Text type="TEXT_L13" customStyle={!IS_WEB && styles.flagSign} allowFontScaling={false}>
        {flagOf(iso)}
      </Text>
    </View>
    <Text type="TEXT_L7" customStyle={styles.name}>
      {countryName}
    </Text>
    {showPrefix && <Text type="TEXT_L7">+{countryCode}</Text>}
    <Icon name="arrow-right" size="medium" color="black" />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  flag: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: COLORS.BG_GREY,
  },
  // Wider than its round container, which clips it.
  flagSign: { width: 40, fontSize: 32, lineHeight: 36, textAlign: 'center' },
  name: { flex: 1 },
});
