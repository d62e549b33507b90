export { ButtonIcon } from './buttons/ButtonIcon';
export { ButtonIconText } from './buttons/ButtonIconText';
export { ButtonLink, type ButtonLinkProps } from './buttons/ButtonLink';
export { ButtonText, type ButtonTextProps } from './buttons/ButtonText';
export { type ButtonLook, type ButtonVariant, defineIconColor, defineTextColor } from './buttons/buttonColors';
export {
  ColoredButtonAutomationStatus,
  getVariantByState,
} from './buttons/ColoredButtonAutomationStatus';
export { ColoredButtonGatewayStatus } from './buttons/ColoredButtonGatewayStatus';
export { DiagonalStripesAnimation } from './buttons/DiagonalStripesAnimation';
export { ProgressButton, ProgressButtonVariant } from './buttons/ProgressButton';
export { StatusPill, type StatusPillProps } from './buttons/StatusPill';
// Menus, operations and drawers use this card under different names.
export {
  ActionCard,
  ActionCard as IconCard,
  ActionCard as IconTextCard,
} from './cards/ActionCard';
export { Card } from './cards/Card';
export { Grid } from './cards/Grid';
export { InfoQiroCard } from './cards/InfoQiroCard';
export { ItemCard, type ItemCardProps } from './cards/ItemCard';
export { ItemCardList, type ItemCardListItem, rowToCopy } from './cards/ItemCardList';
export { NotificationCard, type NotificationCardProps, type NotificationCardType } from './cards/NotificationCard';
export { OperationPressableCard } from './cards/OperationPressableCard';
export { TitledSection } from './cards/TitledSection';
export { VirtualAutomationItemCard, type VirtualAutomationItemCardProps } from './cards/VirtualAutomationItemCard';
export { CheckboxText } from './controls/CheckboxText';
export { Chip, type ChipVariant, chipVariantOf } from './controls/Chip';
export { ChoiceMark } from './controls/ChoiceMark';
export { CopyText } from './controls/CopyText';
export { RadioText } from './controls/RadioText';
export { TabBar } from './controls/TabBar';
export { ToggleSwitch } from './controls/ToggleSwitch';
export { Touchable, type TouchableProps, touchSlop } from './controls/Touchable';
export { CloseIcon } from './drawers/CloseIcon';
export { DeleteDrawer, type DeleteDrawerProps } from './drawers/DeleteDrawer';
export { GenericDrawer, type GenericDrawerProps } from './drawers/GenericDrawer';
export { GenericInfoDrawer } from './drawers/GenericInfoDrawer';
export { IconStatusTag, IconStatusTag as IconTag } from './drawers/IconStatusTag';
export {
  ListPressableDrawer,
  type ListPressableDrawerItem,
  type ListPressableDrawerItem as DrawerListEntry,
} from './drawers/ListPressableDrawer';
export { UploadButtons } from './drawers/UploadButtons';
export { useConfirmation } from './drawers/useConfirmation';
export { useIsOpen } from './hooks/useIsOpen';
export { useLatest } from './hooks/useLatest';
export { useOneAtATime } from './hooks/useOneAtATime';
export { usePolling, usePollingFromStart } from './hooks/usePolling';
export * from './icons';
export { IconWithSideIcon } from './icons/IconWithSideIcon';
export { endTypingOnPress } from './inputs/endTypingOnPress';
export { fieldStyles } from './inputs/fieldStyles';
export {
  InputSupportingOnlyNumber,
  InputSupportingText,
} from './inputs/InputSupportingText';
export { Inputs } from './inputs/Inputs';
export type { InputsProps } from './inputs/inputsProps';
export { InputTypes } from './inputs/inputTypes';
export { TIMEZONES, useInputs } from './inputs/useInputs';
export { EmptySearch } from './lists/EmptySearch';
export { ListItem } from './lists/ListItem';
export {
  ListItemSelectDrawer,
  MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH,
  type SelectOption,
} from './lists/ListItemSelectDrawer';
export { RowSeparator, Separator, ShortSeparator } from './lists/Separator';
export { useChoiceDrawer } from './lists/useChoiceDrawer';
export { SEARCH_DELAY, useDelayedSearch } from './lists/useDelayedSearch';
export { LoaderProvider, useLoader } from './loader/LoaderProvider';
export { useBusyOverlay } from './loader/useBusyOverlay';
export { AnimatedDots } from './progress/AnimatedDots';
export { CircularProgressIndicator } from './progress/CircularProgressIndicator';
export { PercentageCircularProgressIndicator } from './progress/PercentageCircularProgressIndicator';
export { StepProgressBar } from './progress/StepProgressBar';
export { StepRing } from './progress/StepRing';
export { TwoValueProgressBar } from './progress/TwoValueProgressBar';
export { ResultError, type ResultErrorProps } from './results/ResultError';
export { ResultPage, type ResultPageProps } from './results/ResultPage';
export { ResultSuccess } from './results/ResultSuccess';
export { ButtonFooter } from './screen/ButtonFooter';
export { ProgressHeader } from './screen/ProgressHeader';
export { ScreenContainer } from './screen/ScreenContainer';
export { type RightItem, SimpleHeader, type SimpleHeaderProps } from './screen/SimpleHeader';
export { WithoutInsets } from './screen/WithoutInsets';
export { BottomDrawer } from './sheet/BottomDrawer';
export { BottomSheetProvider, useBottomSheet } from './sheet/BottomSheetProvider';
export type { BottomSheetOptions } from './sheet/bottomSheet';
export { BOTTOM_SHEET_ID } from './sheet/bottomSheetIds';
export { DrawerScroll } from './sheet/DrawerScroll';
export { endTyping } from './slider/endTyping';
export { CustomLabels, Slider } from './slider/Slider';
export { SliderAccordion } from './slider/SliderAccordion';
export { ht } from './texts/markedText';
export { Text } from './texts/Text';
export { textStyles } from './texts/textStyles';
export * from './theme';
export {
  AnimatedNotificationCard,
  type AnimatedNotificationCardProps,
  LONG_VISIBLE_DURATION,
} from './toasts/AnimatedNotificationCard';
