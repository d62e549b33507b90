export { ButtonIcon, type ButtonIconProps } from './buttons/ButtonIcon';
export { ButtonIconText, type ButtonIconTextProps } from './buttons/ButtonIconText';
export { ButtonLink, type ButtonLinkProps } from './buttons/ButtonLink';
export { ButtonText, type ButtonTextProps } from './buttons/ButtonText';
export { type ButtonLook, type ButtonVariant, defineIconColor, defineTextColor } from './buttons/buttonColors';
export {
  ColoredButtonAutomationStatus,
  type ColoredButtonAutomationStatusProps,
  getVariantByState,
} from './buttons/ColoredButtonAutomationStatus';
export { ColoredButtonGatewayStatus, type ColoredButtonGatewayStatusProps } from './buttons/ColoredButtonGatewayStatus';
export {
  DiagonalStripesAnimation,
  type DiagonalStripesAnimationProps,
} from './buttons/DiagonalStripesAnimation';
export { ProgressButton, type ProgressButtonProps, ProgressButtonVariant } from './buttons/ProgressButton';
export { StatusPill, type StatusPillProps } from './buttons/StatusPill';
// One card under the names that menus, operations and drawers know it by.
export {
  ActionCard,
  ActionCard as IconCard,
  ActionCard as IconTextCard,
  type ActionCardProps,
} from './cards/ActionCard';
export { Card, type CardProps } from './cards/Card';
export { Grid, type GridProps } from './cards/Grid';
export { InfoQiroCard, type InfoQiroCardProps } from './cards/InfoQiroCard';
export { ItemCard, type ItemCardProps } from './cards/ItemCard';
export { ItemCardList, type ItemCardListItem } from './cards/ItemCardList';
export { NotificationCard, type NotificationCardProps, type NotificationCardType } from './cards/NotificationCard';
export { OperationPressableCard, type OperationPressableCardProps } from './cards/OperationPressableCard';
export { TaskInProgressCard, type TaskInProgressCardProps } from './cards/TaskInProgressCard';
export { VirtualAutomationItemCard, type VirtualAutomationItemCardProps } from './cards/VirtualAutomationItemCard';
export { CheckboxText, type CheckboxTextProps } from './controls/CheckboxText';
export { Chip, type ChipProps, type ChipVariant, chipVariantOf } from './controls/Chip';
export { CopyText, type CopyTextProps } from './controls/CopyText';
export { RadioText, type RadioTextProps } from './controls/RadioText';
export { TabBar, type TabBarProps } from './controls/TabBar';
export { ToggleSwitch, type ToggleSwitchProps } from './controls/ToggleSwitch';
export { Touchable, type TouchableProps, touchSlop } from './controls/Touchable';
export { CloseIcon } from './drawers/CloseIcon';
export { DeleteDrawer, type DeleteDrawerProps } from './drawers/DeleteDrawer';
export { GenericDrawer, type GenericDrawerProps } from './drawers/GenericDrawer';
export { GenericInfoDrawer, type GenericInfoDrawerProps } from './drawers/GenericInfoDrawer';
export { IconStatusTag, IconStatusTag as IconTag, type IconStatusTagProps } from './drawers/IconStatusTag';
export { InsertPassword, type InsertPasswordProps } from './drawers/InsertPassword';
export {
  ListPressableDrawer,
  type ListPressableDrawerItem,
  type ListPressableDrawerItem as DrawerListEntry,
  type ListPressableDrawerProps,
} from './drawers/ListPressableDrawer';
export * from './icons';
export { IconWithSideIcon, type IconWithSideIconProps } from './icons/IconWithSideIcon';
export { endTypingOnPress } from './inputs/endTypingOnPress';
export { fieldStyles } from './inputs/fieldStyles';
export {
  InputSupportingOnlyNumber,
  InputSupportingText,
  type InputSupportingTextProps,
} from './inputs/InputSupportingText';
export { Inputs } from './inputs/Inputs';
export type { InputsProps } from './inputs/inputsProps';
export { InputTypes } from './inputs/inputTypes';
export { TIMEZONES, useInputs } from './inputs/useInputs';
export { EmptySearch, type EmptySearchProps } from './lists/EmptySearch';
export { ListItem, type ListItemProps } from './lists/ListItem';
export {
  ListItemSelectDrawer,
  type ListItemSelectDrawerProps,
  MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH,
  type SelectOption,
} from './lists/ListItemSelectDrawer';
export { RowSeparator, Separator, type SeparatorProps } from './lists/Separator';
export { useChoiceDrawer } from './lists/useChoiceDrawer';
export { LoaderProvider, useLoader } from './loader/LoaderProvider';
export { AnimatedDots } from './progress/AnimatedDots';
export { CircularProgressIndicator, type CircularProgressIndicatorProps } from './progress/CircularProgressIndicator';
export {
  PercentageCircularProgressIndicator,
  type PercentageCircularProgressIndicatorProps,
} from './progress/PercentageCircularProgressIndicator';
export { StepProgressBar, type StepProgressBarProps } from './progress/StepProgressBar';
export { StepRing, type StepRingProps } from './progress/StepRing';
export { TwoValueProgressBar, type TwoValueProgressBarProps } from './progress/TwoValueProgressBar';
export { ResultError, type ResultErrorProps } from './results/ResultError';
export { ResultPage, type ResultPageProps } from './results/ResultPage';
export { ResultSuccess, type ResultSuccessProps } from './results/ResultSuccess';
export { ButtonFooter } from './screen/ButtonFooter';
export { ProgressHeader, type ProgressHeaderProps } from './screen/ProgressHeader';
export { ScreenContainer, type ScreenContainerProps } from './screen/ScreenContainer';
export { type RightItem, SimpleHeader, type SimpleHeaderProps } from './screen/SimpleHeader';
export { WithoutInsets } from './screen/WithoutInsets';
export { BottomDrawer, type BottomDrawerHandle, type BottomDrawerProps } from './sheet/BottomDrawer';
export { BottomSheetProvider, useBottomSheet } from './sheet/BottomSheetProvider';
export type { BottomSheetOptions } from './sheet/bottomSheet';
export { BOTTOM_SHEET_ID } from './sheet/bottomSheetIds';
export { DrawerScroll } from './sheet/DrawerScroll';
export { endTyping } from './slider/endTyping';
export { CustomLabels, Slider, type SliderProps } from './slider/Slider';
export { SliderAccordion, type SliderAccordionProps } from './slider/SliderAccordion';
export { ht } from './texts/markedText';
export { Text, type TextProps } from './texts/Text';
export { textStyles } from './texts/textStyles';
export * from './theme';
export {
  AnimatedNotificationCard,
  type AnimatedNotificationCardProps,
  LONG_VISIBLE_DURATION,
} from './toasts/AnimatedNotificationCard';
