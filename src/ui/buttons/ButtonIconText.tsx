/*
 * Memoises ButtonFrame, so a parent's render with shallowly equal props is skipped.
 */
import { memo } from 'react';
import { ButtonFrame } from './ButtonFrame';

export const ButtonIconText = memo(ButtonFrame);
ButtonIconText.displayName = 'ButtonIconText';
