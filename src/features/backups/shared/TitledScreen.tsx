/*
 * Puts a header with a back button, an optional title and description, the caller's content and an
 * optional sticky footer into one layout. `disableScroll` changes two things together: it turns
 * off the scrolling of the container and makes the body fill the height for a list inside.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';

interface TitledScreenProps {
  /**
   * A missing or empty title leaves out the whole heading, so no gap remains for it. The
   * description works the same way.
   */
  title?: string;
  description?: string;
  footer?: ReactNode;
  /** For a screen with a list, which scrolls itself */
  disableScroll?: boolean;
  children: ReactNode;
}

/** The layout of the screens for backups, templates and lists. */
export const TitledScreen = ({ title, description, footer, disableScroll, children }: TitledScreenProps) => {
  const { goBack } = useNavigation();

  return (
    <ScreenContainer
      disableScroll={disableScroll}
      header={<SimpleHeader hasBottomBorder onBackPress={goBack} />}
      stickyFooter={footer}
      stickyFooterStyle={[DEFAULT_BUTTON_STICKY_VIEW_STYLE, styles.footer]}
    >
      <View style={[styles.body, disableScroll && styles.aroundList]}>
        {!!title && (
          <Text type="TEXT_H4" role="heading">
            {title}
          </Text>
        )}
        {!!description && <Text customStyle={styles.description}>{description}</Text>}
        {children}
      </View>
    </ScreenContainer>
  );
};

/**
 * `flex: 1` bounds the height of the body, which a list needs in order to scroll. The bottom
 * padding of 0 replaces the one from `body`, so the list reaches the lower edge.
 */
const styles = StyleSheet.create({
  body: { gap: MARGIN.DEFAULT, padding: PADDING.DEFAULT },
  aroundList: { flex: 1, paddingBottom: 0 },
  description: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  footer: { gap: MARGIN.DEFAULT },
});
