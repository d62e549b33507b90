// Imports only types from React Native, so that logic and its tests can use the colours without loading it.
import type { ViewStyle } from 'react-native';

export const COLORS = {
  WHITE: '#FFFFFF',
  BLACK: '#000000',
  BG_WHITE: '#FFFFFF',
  BG_QIRO: '#009DE0',
  BG_QIRO_DARK_BLUE: '#003247',
  BG_BLUE: '#0A1729',
  BG_LIGHT_BLUE: '#E3F4FB',
  BG_CARDS: 'rgba(255, 255, 255, 0.2)',
  BG_GREY: '#EBEDEF',
  BG_GREY_0_5: 'rgba(235, 237, 239, 0.5)',
  BG_GREY_LIGHT: '#F3F5F6',
  BG_LIGHT_GREY: '#F9FBFC',
  BG_TEXT_INPUTS: '#F1F6F8',
  BG_GREEN: '#D9F7E6',
  BG_ORANGE: '#FFF0D1',
  BG_RED: '#FCE4DF',
  SEPARATOR: '#0A17291A',
  PRIMARY_DARK_BLUE_1: '#B6B9BF',
  PRIMARY_DARK_BLUE_2: '#9DA2A9',
  PRIMARY_DARK_BLUE_3: '#848B94',
  PRIMARY_DARK_BLUE_4: '#6C747F',
  PRIMARY_DARK_BLUE_5: '#222E3E',
  PRIMARY_DARK_BLUE_6: '#0A1729',
  PRIMARY_DARK_BLUE_6_OPACITY: 'rgba(10, 23, 41, 0.1)',
  PRIMARY_DARK_BLUE_6_OPACITY_08: 'rgba(10, 23, 41, 0.08)',
  PRIMARY_DARK_BLUE_8_OPACITY: 'rgba(10, 23, 41, 0.2)',
  PRIMARY_DARK_BLUE_10: '#0A17291A',
  GREY_NORMAL: '#D9D9D9',
  YELLOW_LIGHT: '#FFE4AE',
  YELLOW_NORMAL: '#F1AC20',
  YELLOW_DARK: '#906309',
  YELLOW_STRONG: '#F3AE23',
  YELLOW_STRONG_DARK: '#E7A41B',
  YELLOW_VERY_DARK: '#CB8B08',
  GREEN_LIGHT: '#CDE9D9',
  GREEN_NORMAL: '#53AC7A',
  GREEN_DARK: '#3D7F5A',
  GREEN_STRONG: '#279E09',
  GREEN_STRONG_DARK: '#27940C',
  GREEN_VERY_DARK: '#1D6C09',
  RED_LIGHT: '#FAD9D1',
  RED_NORMAL: '#ED6645',
  RED_DARK: '#BA3312',
  LIGHT_BLUE: '#0089C1',
  LIGHT_BLUE_2: '#C8E7F4',
  // A lighter blue of its own, not LIGHT_BLUE made translucent.
  LIGHT_BLUE_0_3: 'rgba(29, 177, 235, 0.3)',
  BLUETTE: '#007299',
  defaultTransparent: 'transparent',
  opacity60CodGray: 'rgba(30, 30, 30, 0.60)',
  ENV_STAGING: '#00FFFF',
  ENV_DEV: '#FFA500',
  ENV_DEV2: '#FF00FF',
} as const;

/** Any colour string that React Native accepts. */
export type Color = string;

export const PADDING = {
  SMALL: 8,
  DEFAULT: 16,
  /** Kept free at the top of every screen for the connection status. */
  CONNECTION_STATUS_TOP: 24,
} as const;

export const MARGIN = { SMALL: 8, DEFAULT: 16 } as const;

/** Bottom margin of a screen on phones without a bottom inset. */
export const DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA = 16;

export const SHADOW = {
  LEVEL_TWO: {
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.2,
    shadowRadius: 3,
    elevation: 2,
  },
} as const satisfies Record<string, ViewStyle>;

/**
 * The font family for each weight. A style sets the family without a `fontWeight`, which would make the text bolder
 * still. iOS finds an embedded font by its own name, Android by its file name. In a browser the system font is used
 * until `loadFonts` has loaded ours.
 */
export const PRIMARY_FONT = {
  ios: { 400: 'Inter-Regular', 600: 'Inter-SemiBold' },
  android: { 400: 'Inter_400Regular', 600: 'Inter_600SemiBold' },
  web: { 400: 'Inter_400Regular, system-ui, sans-serif', 600: 'Inter_600SemiBold, system-ui, sans-serif' },
}[(process.env.EXPO_OS ?? 'ios') as 'ios' | 'android' | 'web'];

/** The base font size. */
export const BASE = 14;

/** Position of a list screen's floating add button. Set on the footer's container or on the button itself. */
export const FLOAT_ADD_BUTTON_VIEW_STYLE = {
  position: 'absolute',
  right: 16,
  bottom: 0,
} as const satisfies ViewStyle;

/** Space below a screen's rows, so that the last row can be scrolled clear of a floating button. */
export const FLOATING_BUTTON_SPACE = 84;

/** Style of a button in a screen's sticky footer. */
export const DEFAULT_BUTTON_STICKY_VIEW_STYLE = { marginHorizontal: MARGIN.DEFAULT } as const satisfies ViewStyle;

const TEXT_TYPE_NAMES = [
  'TEXT_H2',
  'TEXT_H3',
  'TEXT_H4',
  'TEXT_H6',
  'TEXT_B1',
  'TEXT_B2',
  'TEXT_B4',
  'TEXT_B5',
  'TEXT_B6',
  'TEXT_L4',
  'TEXT_L5',
  'TEXT_L6',
  'TEXT_L7',
  'TEXT_L8',
  'TEXT_L9',
  'TEXT_L10',
  'TEXT_L11',
  'TEXT_L13',
  'TEXT_L14',
] as const;

export type TextTypes = (typeof TEXT_TYPE_NAMES)[number];

/** Each member's value is its own name, so a type may be written as `TextTypes.TEXT_L9` or as "TEXT_L9". */
export const TextTypes = Object.fromEntries(TEXT_TYPE_NAMES.map((name) => [name, name])) as {
  [Name in TextTypes]: Name;
};
