/*
 * Draws a bar with one pressable tab for each string and reports the index of the pressed one. If
 * selected is missing or out of range, no tab is highlighted.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';
import { Touchable } from './Touchable';

interface TabBarProps {
  /**
   * The texts are also the React keys, so they must differ within one bar.
   */
  tabs: string[];
  selected?: number;
  onTabPress: (index: number) => void;
  /** "light" is for use on a dark picture. */
  type?: 'heavy' | 'light';
  style?: StyleProp<ViewStyle>;
}

/** A bar of tabs. It keeps no state: the caller sets `selected`. */
export const TabBar = memo(({ tabs, selected, onTabPress, type = 'heavy', style }: TabBarProps) => {
  const isHeavy = type === 'heavy';

  return (
    <View role="tablist" style={[styles.bar, isHeavy ? styles.heavyBar : styles.lightBar, style]}>
      {tabs.map((text, index) => {
        // The text uses the dark theme where isSelected equals isHeavy: on the selected tab of a
        // heavy bar and on the unselected tabs of a light one.
        const isSelected = index === selected;
        return (
          <Touchable
            key={text}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onTabPress(index)}
            style={[styles.tab, isSelected && (isHeavy ? styles.heavyTab : styles.lightTab)]}
          >
            <Text type={isSelected ? 'TEXT_B2' : 'TEXT_L7'} isDarkTheme={isSelected === isHeavy} numberOfLines={1}>
              {text}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
});
TabBar.displayName = 'TabBar';

/**
 * The suffix 4D is a hexadecimal alpha, 77 of 255 or about 30 percent, which works only on a
 * six-digit hex colour.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 46, padding: 4, borderRadius: 8 },
  heavyBar: { backgroundColor: COLORS.BG_GREY },
  lightBar: { backgroundColor: `${COLORS.WHITE}4D` },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: PADDING.SMALL,
    borderRadius: 8,
  },
  heavyTab: { backgroundColor: COLORS.BLUETTE },
  lightTab: { backgroundColor: COLORS.WHITE },
});
