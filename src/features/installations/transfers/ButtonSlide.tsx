/*
 * Coloured button with an icon above its text, for the actions beside a swiped row; the press
 * handler arrives with the other touchable props.
 */
import { StyleSheet } from 'react-native';
import { COLORS, Icon, Text, Touchable, type TouchableProps } from '../../../ui';

interface ButtonSlideProps extends Omit<TouchableProps, 'children'> {
  text: string;
  iconName: string;
  /**
   * Also the name of the style that gives the background, so a new type needs a style of the same
   * name.
   */
  type: 'request' | 'delete';
}

/** A button that a swipe uncovers. */
export const ButtonSlide = ({ text, iconName, type, style, ...others }: ButtonSlideProps) => (
  <Touchable {...others} style={[styles.block, styles[type], style]}>
    <Icon name={iconName} color="white" />
    <Text type="TEXT_L11" isDarkTheme customStyle={styles.text}>
      {text}
    </Text>
  </Touchable>
);

/**
 * The minimum height equals that of the row in `TransferRequestCard`, so the two should change
 * together.
 */
const styles = StyleSheet.create({
  block: { width: 80, minHeight: 98, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 4 },
  request: { backgroundColor: COLORS.BLUETTE },
  delete: { backgroundColor: COLORS.RED_DARK },
  text: { maxWidth: '100%', textAlign: 'center' },
});
