import { Path } from 'react-native-svg';
import { COLORS, type Color } from '../theme';
import { type Drawing, joinParts, paint } from './shapes';

/** What a drawing consists of; shapes without a colour of their own take the ink. */
export const Paths = ({ drawing, ink }: { drawing: Drawing; ink: Color }) =>
  joinParts(drawing).map((shape) => (
    // The same path is often filled with one colour and outlined with another.
    <Path
      key={`${shape.filled} ${shape.color} ${shape.d}`}
      d={shape.d}
      {...paint(shape, shape.color ? COLORS[shape.color] : ink)}
    />
  ));
