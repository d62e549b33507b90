/*
 * Stacks a drawing and a translucent band inside one touchable, so that a press anywhere on the
 * card runs the same handler. The picture fills the card by flex, while the band is placed
 * absolutely at the bottom.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS, PADDING, Picture, type PictureProps, Touchable } from '../../../ui';
import { PICTURE_GRID } from './pictures';

interface PictureCardProps {
  drawing: PictureProps['drawing'];
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  /**
   * The least height of the band, and the space kept free below the picture: 78 gives a bottom
   * margin of 78 + PADDING.SMALL. A longer text can make the band grow beyond it and reach over
   * the picture.
   */
  bandHeight: number;
  bandStyle: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A picture, with the children on a band over its lower part. */
export const PictureCard = ({ drawing, onPress, style, bandHeight, bandStyle, children }: PictureCardProps) => (
  <Touchable onPress={onPress} style={[styles.card, style]}>
    <Picture
      drawing={drawing}
      viewBox={PICTURE_GRID}
      style={[styles.picture, { marginBottom: bandHeight + PADDING.SMALL }]}
    />
    <View style={[styles.band, { minHeight: bandHeight }, bandStyle]}>{children}</View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: { backgroundColor: COLORS.BG_LIGHT_BLUE },
  picture: { flex: 1, margin: PADDING.SMALL },
  // CC: 80 % opacity
  band: { position: 'absolute', right: 0, bottom: 0, left: 0, backgroundColor: `${COLORS.BG_QIRO}CC` },
});
