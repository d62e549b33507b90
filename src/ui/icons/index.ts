export { CircleIcon, RoundIcon } from './CircleIcon';
export { ICON_COLORS, Icon, type IconColor, type IconProps, type IconSize } from './Icon';
export { ICONS } from './icons';
export { Picture, type PictureProps } from './Picture';
