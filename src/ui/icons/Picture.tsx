import { memo } from 'react';
import Svg, { type SvgProps } from 'react-native-svg';
import { COLORS } from '../theme';
import { Paths } from './Paths';
import type { Drawing } from './shapes';

export interface PictureProps extends SvgProps {
  drawing: Drawing;
}

/** A drawing made of the same shapes as the icons, but with a grid and colours of its own. */
export const Picture = memo(({ drawing, ...others }: PictureProps) => (
  <Svg aria-hidden {...others}>
    <Paths drawing={drawing} ink={COLORS.BG_QIRO_DARK_BLUE} />
  </Svg>
));
Picture.displayName = 'Picture';
