/*
 * Puts the outcome on a panel in the scrolling body of ScreenContainer and the next step in its
 * sticky footer, so the button stays in sight when the text is long. Nothing is kept in state: the
 * caller chooses the status, and a press on the button runs the caller's onPress. ResultPageProps
 * is the part that a wrapping page passes on from its own caller, while OutcomeProps adds what the
 * wrapper can set itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '../buttons/ButtonText';
import { IconStatusTag } from '../drawers/IconStatusTag';
import { Icon } from '../icons';
import { ScreenContainer } from '../screen/ScreenContainer';
import { Text } from '../texts/Text';
import { COLORS, DEFAULT_BUTTON_STICKY_VIEW_STYLE, MARGIN, PADDING } from '../theme';

export interface ResultPageProps {
  title: string;
  subtitle: string;
  textButton: string;
  onPress: () => void;
  /**
   * Without a name no icon is drawn. The label between the icons may shrink, so a long text wraps
   * instead of pushing them out.
   */
  iconLeftBtn?: string;
  iconRightBtn?: string;
}

interface OutcomeProps extends ResultPageProps {
  status: 'success' | 'error';
  /**
   * True narrows the title from 100% to 90%: narrowTitle follows title in the style list, so its
   * width wins.
   */
  titleWidthHigher?: boolean;
  /** Shown under the main button. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** A whole screen that shows the result of an operation and offers the next step. */
export const ResultPage = ({
  status,
  title,
  subtitle,
  textButton,
  onPress,
  iconLeftBtn,
  iconRightBtn,
  titleWidthHigher = false,
  footer,
  children,
}: OutcomeProps) => (
  <ScreenContainer
    stickyFooterStyle={styles.footer}
    stickyFooter={
      <>
        <ButtonText onPress={onPress} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {iconLeftBtn && <Icon name={iconLeftBtn} size="big" color="white" />}
          <Text type="TEXT_H6" isDarkTheme customStyle={styles.label}>
            {textButton}
          </Text>
          {iconRightBtn && <Icon name={iconRightBtn} size="big" color="white" />}
        </ButtonText>
        {footer}
      </>
    }
  >
    <View style={styles.panel}>
      <IconStatusTag status={status} size="statusBig" />
      <Text type="TEXT_H2" role="heading" customStyle={[styles.title, titleWidthHigher && styles.narrowTitle]}>
        {title}
      </Text>
      <Text type="TEXT_B6" customStyle={styles.subtitle}>
        {subtitle}
      </Text>
      {children}
    </View>
  </ScreenContainer>
);

/**
 * The panel grows with the body, which keeps its content centred on a tall phone.
 */
const styles = StyleSheet.create({
  panel: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: PADDING.DEFAULT,
    marginTop: PADDING.CONNECTION_STATUS_TOP,
    marginHorizontal: MARGIN.DEFAULT,
    marginBottom: MARGIN.SMALL,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_GREY_LIGHT,
  },
  title: { width: '100%', textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_5 },
  narrowTitle: { width: '90%' },
  subtitle: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_4 },
  footer: { gap: MARGIN.DEFAULT },
  label: { flexShrink: 1, marginHorizontal: 10, textAlign: 'center' },
});
