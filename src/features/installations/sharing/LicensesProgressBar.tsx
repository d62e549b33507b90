/*
 * Draws a text and a horizontal bar for the used part of a quota. The counts are first limited to
 * the quota, then turned into a percentage that sets both the width of the fill and its colours.
 * The fill is an SVG rectangle with a gradient, clipped to round ends by the view around it.
 */
import { useId } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, MARGIN, Text } from '../../../ui';

interface LicensesProgressBarProps extends ViewProps {
  totalLicenses: number;
  activeLicenses: number;
}

const HEIGHT = 12;
const NEARLY_FULL_PERCENT = 75;
/**
 * Each colour is also the React key of its stop, so a list must not repeat one. It needs at least
 * two, since offsets are divided by the length less one: three colours land at 0, 0.5 and 1.
 */
const FILL = ['#148FBF', '#1192C5'];
const NEARLY_FULL_FILL = ['#1DB1EB', '#1192C5', '#0A1729'];

/** How much of a quota of remote devices is used. */
export const LicensesProgressBar = ({ totalLicenses, activeLicenses, ...others }: LicensesProgressBarProps) => {
  const { t } = useTranslation();
  // In a browser, all SVGs of the page share one set of identifiers, also those of a covered screen.
  const gradientId = useId();
  // More devices than the quota count as a full bar: 6 of 5 is shown as 5 of 5, with 100 percent.
  const used = Math.min(activeLicenses, totalLicenses);
  // A quota of 0 gives 0 percent; the division would otherwise yield NaN as a width.
  const percent = totalLicenses ? (100 * used) / totalLicenses : 0;
  // The limit itself still has the normal colours: 3 of 4 is 75 percent and stays normal, 4 of 5
  // is 80 percent and changes.
  const colors = percent > NEARLY_FULL_PERCENT ? NEARLY_FULL_FILL : FILL;

  return (
    <View {...others}>
      <Text type="TEXT_L8">{t('LICENSES_PROGRESS_BAR.LICENSES', { activeLicenses: used, totalLicenses })}</Text>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }]}>
          <Svg width="100%" height={HEIGHT} aria-hidden>
            <Defs>
              <LinearGradient id={gradientId} x1="0" y1="0" x2="1" y2="0">
                {colors.map((color, place) => (
                  <Stop key={color} offset={place / (colors.length - 1)} stopColor={color} />
                ))}
              </LinearGradient>
            </Defs>
            <Rect width="100%" height={HEIGHT} fill={`url(#${gradientId})`} />
          </Svg>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  track: { height: HEIGHT, marginTop: MARGIN.SMALL, borderRadius: HEIGHT / 2, backgroundColor: COLORS.BG_GREY },
  fill: { height: HEIGHT, borderRadius: HEIGHT / 2, overflow: 'hidden' },
});
