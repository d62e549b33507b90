import { memo } from 'react';
import { ButtonFrame } from './ButtonFrame';

/** The main button of an action that has an icon of its own. */
export const ButtonIconText = memo(ButtonFrame);
ButtonIconText.displayName = 'ButtonIconText';
