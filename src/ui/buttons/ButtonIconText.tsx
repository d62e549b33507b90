import { memo } from 'react';
import { ButtonFrame, type ButtonFrameProps } from './ButtonFrame';

export type ButtonIconTextProps = ButtonFrameProps;

/** The main button of an action that has an icon of its own. */
export const ButtonIconText = memo(ButtonFrame);
ButtonIconText.displayName = 'ButtonIconText';
