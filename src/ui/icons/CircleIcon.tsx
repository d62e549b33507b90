/*
 * Gives `Icon` a disc even when the caller names no disc colour.
 */
import { COLORS } from '../theme';
import { Icon, type IconProps } from './Icon';

export const CircleIcon = ({ backgroundColor = COLORS.BG_TEXT_INPUTS, ...icon }: IconProps) => (
  <Icon backgroundColor={backgroundColor} {...icon} />
);

export const RoundIcon = CircleIcon;
