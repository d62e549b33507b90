/*
 * Draws a module's front at the size stored with the drawing and places any children on top. The
 * two components at the end bind it to a fixed drawing.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Picture } from '../../../../ui';
import { DisplayModule1, type Front, RFIDModule1 } from './drawings';

/** The drawing of a module, centred; its children are laid over it. */
export const FrontPicture = ({ front, style, children, ...others }: ViewProps & { front: Front }) => {
  // The view box has the same size as the picture, so nothing is scaled: a child placed at 40, 32
  // covers that same point of the drawing.
  const { width, height, drawing } = front;
  return (
    <View {...others} style={[styles.centred, { width, height }, style]}>
      <Picture drawing={drawing} width={width} height={height} viewBox={`0 0 ${width} ${height}`} />
      {children}
    </View>
  );
};

/**
 * Children are passed through here too, so a caller can lay its own content over the display.
 */
export const DisplayModule = (props: ViewProps) => <FrontPicture front={DisplayModule1} {...props} />;
export const RfidModule = (props: ViewProps) => <FrontPicture front={RFIDModule1} {...props} />;

const styles = StyleSheet.create({ centred: { alignSelf: 'center' } });
