/*
 * The look that the error drawers share: a red icon and a close icon around texts and buttons that
 * the caller supplies.
 */
import { CloseIcon, COLORS, GenericDrawer, type GenericDrawerProps } from '../../ui';

interface ErrorNoticeProps extends GenericDrawerProps {
  onClosePress: () => void;
}

const ICON = { name: 'error-icon', color: 'white', backgroundColor: COLORS.RED_NORMAL };

/**
 * The icon is set after the spread, so a caller's `circleIcon` has no effect.
 */
export const ErrorNotice = ({ onClosePress, ...notice }: ErrorNoticeProps) => (
  <>
    <CloseIcon onPress={onClosePress} />
    <GenericDrawer {...notice} circleIcon={ICON} />
  </>
);
