/*
 * Places a form screen's parts: the given header, a title with an optional subtitle, the caller's
 * fields below it and an optional button in the sticky footer. It keeps no state, so the caller
 * owns the texts, the fields and what a press does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText, COLORS, DEFAULT_BUTTON_STICKY_VIEW_STYLE, PADDING, ScreenContainer, Text } from '../../ui';

interface FormPageProps {
  header: ReactNode;
  title: string;
  /**
   * An empty string counts as no subtitle, because `!!subtitle` turns it into false before it can
   * land in the View as bare text.
   */
  subtitle?: string;
  /**
   * Without it `stickyFooter` is undefined and the page passes no footer.
   */
  button?: { text: string; onPress: () => void; disabled?: boolean };
  children?: ReactNode;
}

/** The layout of the screens that add or change a board user. */
export const FormPage = ({ header, title, subtitle, button, children }: FormPageProps) => (
  <ScreenContainer
    header={header}
    stickyFooter={
      button && (
        <ButtonText disabled={button.disabled} onPress={button.onPress} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {button.text}
        </ButtonText>
      )
    }
  >
    <View style={styles.body}>
      <View style={styles.titles}>
        <Text type="TEXT_H4" role="heading">
          {title}
        </Text>
        {!!subtitle && <Text customStyle={styles.subtitle}>{subtitle}</Text>}
      </View>
      {children}
    </View>
  </ScreenContainer>
);

const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  titles: { gap: 4 },
  subtitle: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
