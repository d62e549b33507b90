/*
 * Lays out a step as a header row, a subtitle under it and, on request, a code box. The header
 * holds the number in a round badge, then an optional switch and dot, then the title, which takes
 * the remaining width. No state is kept, and the View props that are not listed go to the
 * outermost View.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS, Icon, PADDING, Text, ToggleSwitch } from '../../ui';

interface NumeredTextCardProps extends ViewProps {
  number: number | string;
  title?: string;
  subtitle?: string;
  /** The switch, the dot and the code only illustrate the step: none of them can be pressed. */
  hasToggle?: boolean;
  /**
   * Has no effect without `hasToggle`, and neither does `disabledToggle`.
   */
  toggleValue?: boolean;
  disabledToggle?: boolean;
  hasState?: boolean;
  /**
   * Decides alone whether the box appears: a `code` passed without it stays hidden.
   */
  hasCode?: boolean;
  code?: string;
}

/** One numbered step of an explanation. */
export const NumeredTextCard = ({
  number,
  title,
  subtitle,
  hasToggle = false,
  toggleValue = false,
  disabledToggle = false,
  hasState = false,
  hasCode = false,
  code,
  ...others
}: NumeredTextCardProps) => (
  <View {...others}>
    <View style={styles.header}>
      <View style={styles.badge}>
        <Text type="TEXT_L7">{number}</Text>
      </View>
      {hasToggle && <ToggleSwitch value={toggleValue} disabled={disabledToggle} />}
      {hasState && <View style={styles.dot} />}
      <Text type="TEXT_L6" customStyle={styles.title}>
        {title}
      </Text>
    </View>
    <Text type="TEXT_L9" customStyle={styles.subtitle}>
      {subtitle}
    </Text>
    {hasCode && (
      <View style={styles.code}>
        <Icon name="copy" color="black" style={styles.turned} />
        <Text type="TEXT_H4">{code}</Text>
      </View>
    )}
  </View>
);

/**
 * A minimum, so a longer number widens the badge. The subtitle is indented by 32 + 12 = 44, which
 * lines it up with what follows a badge of minimum width.
 */
const BADGE = 32;
const GAP = 12;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  badge: {
    minWidth: BADGE,
    minHeight: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE,
    backgroundColor: COLORS.BG_GREY,
  },
  dot: { width: 20, height: 20, borderRadius: 10, backgroundColor: COLORS.YELLOW_LIGHT },
  title: { flex: 1 },
  subtitle: { marginLeft: BADGE + GAP },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: PADDING.SMALL,
    marginTop: PADDING.DEFAULT,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  turned: { transform: [{ rotate: '180deg' }] },
});
