import { Path } from 'react-native-svg';
import { COLORS, type Color } from '../theme';
import { type Drawing, joinParts, paint } from './shapes';

/** The SVG paths of a drawing. Shapes without a colour of their own get `ink`. */
export const Paths = ({ drawing, ink }: { drawing: Drawing; ink: Color }) =>
  joinParts(drawing).map((shape) => (
    // The path alone is no unique key: the same one is often filled with one colour and outlined with another.
    <Path
      key={`${shape.filled} ${shape.color} ${shape.d}`}
      d={shape.d}
      {...paint(shape, shape.color ? COLORS[shape.color] : ink)}
    />
  ));
