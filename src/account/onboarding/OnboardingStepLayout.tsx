/*
 * Lays out the centred panel that heads an onboarding page, with the icon and subtitle left out
 * when the caller gives none. The children go below the panel as its siblings, so they keep their
 * own alignment and lie outside the grey background. The component holds no state and calls no
 * hook, so callers pass texts that are already translated.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, PADDING, Text } from '../../ui';

interface OnboardingStepLayoutProps {
  /** Shown above the title. */
  icon?: ReactNode;
  title: string;
  /**
   * An empty string counts as no subtitle: `!!subtitle` turns it into false, so no empty text adds
   * a gap to the panel.
   */
  subtitle?: string;
  children?: ReactNode;
}

/** The body of a page with one question or message: a panel with the title, and the children below it. */
export const OnboardingStepLayout = ({ icon, title, subtitle, children }: OnboardingStepLayoutProps) => (
  <View style={OnboardingStepStyles.body}>
    <View style={OnboardingStepStyles.panel}>
      {icon}
      <Text type="TEXT_H2" role="heading" customStyle={OnboardingStepStyles.title}>
        {title}
      </Text>
      {!!subtitle && (
        <Text type="TEXT_B6" customStyle={OnboardingStepStyles.subtitle}>
          {subtitle}
        </Text>
      )}
    </View>
    {children}
  </View>
);

/**
 * The component above may use this constant because it reads the styles only when it renders,
 * after the module has been evaluated.
 */
export const OnboardingStepStyles = StyleSheet.create({
  body: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  panel: {
    alignItems: 'center',
    gap: PADDING.DEFAULT,
    paddingVertical: 24,
    paddingHorizontal: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_GREY_LIGHT,
  },
  title: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_5 },
  subtitle: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_4 },
});
