/*
 * Stacks a picture, texts, an optional progress bar and the caller's buttons in a scrolling
 * drawer. It has no state, so each change of progress comes in through props. A single `progress`
 * object feeds two displays, the ring around the icon and the bar below the description.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS, type Color, DrawerScroll, PADDING, RoundIcon, StepProgressBar, StepRing, Text } from '../../../ui';

/**
 * The ring and the bar count separately. With step 2 of 3 and a percentage of 40, the ring shows 2
 * of 3 and the bar 40 of 100.
 */
interface TransferDrawerProps extends ViewProps {
  /**
   * A missing or empty title leaves the heading out.
   */
  title?: string;
  /**
   * Kept on one line and shortened in the middle, so that the end of a long name stays readable.
   */
  filename?: string;
  description: string;
  /** Without `progress` there is neither a ring nor a bar. */
  progress?: { step: number; steps: number; percentage: number };
  /**
   * Colours both the ring and the bar. Undefined leaves the colour to them.
   */
  color?: Color;
  /** The drawer's buttons */
  children: ReactNode;
}

/**
 * Also sizes the icon, which is 2 * 28 = 56 wide and high, so that the ring runs along its edge.
 */
const RING_RADIUS = 28;

/** The content of a drawer that shows a file's download to the phone, or its upload to a device. */
export const TransferDrawer = ({
  title,
  filename,
  description,
  progress,
  color,
  style,
  children,
  ...others
}: TransferDrawerProps) => (
  <DrawerScroll>
    <View {...others} style={[styles.drawer, style]}>
      <View style={styles.picture}>
        <RoundIcon
          name="mobile-download"
          size="statusMedium"
          color="black"
          backgroundColor={COLORS.BG_LIGHT_BLUE}
          style={styles.icon}
        />
        {progress && (
          <StepRing
            radius={RING_RADIUS}
            currentStep={progress.step}
            totalSteps={progress.steps}
            fillColor={color}
            style={styles.ring}
          />
        )}
      </View>
      {!!title && (
        <Text type="TEXT_H4" role="heading" customStyle={styles.text}>
          {title}
        </Text>
      )}
      <Text type="TEXT_L8" numberOfLines={1} ellipsizeMode="middle" customStyle={styles.text}>
        {filename}
      </Text>
      <Text customStyle={styles.text}>{description}</Text>
      {progress && <StepProgressBar currentStep={progress.percentage} totalSteps={100} fillColor={color} />}
      {children}
    </View>
  </DrawerScroll>
);

/**
 * `ring` is absolute, so it takes no space and lies over the icon, centred by `picture`.
 */
const styles = StyleSheet.create({
  drawer: { gap: PADDING.DEFAULT, paddingTop: 32, paddingHorizontal: PADDING.DEFAULT },
  picture: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 2 * RING_RADIUS, height: 2 * RING_RADIUS },
  ring: { position: 'absolute' },
  text: { textAlign: 'center' },
});
