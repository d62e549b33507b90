export { CircleIcon, RoundIcon } from './CircleIcon';
export { ICON_COLORS, ICON_SIZES, Icon, type IconColor, type IconProps, type IconSize } from './Icon';
export { ICONS } from './icons';
export { Picture, type PictureProps } from './Picture';
