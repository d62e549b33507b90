/*
 * Stacks the caller's buttons and an optional link with the spacing of a sticky footer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonLink, type ButtonLinkProps } from '../buttons/ButtonLink';
import { DEFAULT_BUTTON_STICKY_VIEW_STYLE } from '../theme';

/** The usual `stickyFooter`: wide buttons with an optional link below. */
export const ButtonFooter = ({ children, link }: { children?: ReactNode; link?: ButtonLinkProps }) => (
  <View style={styles.footer}>
    {children}
    {link && <ButtonLink darkTheme {...link} style={styles.link} />}
  </View>
);

/**
 * The link style is passed after the link's own props and replaces any style among them, whereas
 * darkTheme comes before them and can be overridden.
 */
const styles = StyleSheet.create({
  footer: { ...DEFAULT_BUTTON_STICKY_VIEW_STYLE, gap: 12 },
  link: { maxWidth: '100%', alignSelf: 'center', paddingVertical: 4 },
});
