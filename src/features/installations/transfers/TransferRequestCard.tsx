/*
 * Row for one transfer request, plain when it is accepted and swipeable while it is pending. The
 * swipe component holds the open position, and the card closes it through a ref. Whether a row may
 * stay open is the parent's decision: the card reports the start of a swipe with the request's id,
 * and the parent answers through `mayStayOpen`. Resending and deleting are left to the parent as
 * well.
 */
import { memo, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { TransferRequest } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { CircleIcon, COLORS, PADDING, RowSeparator, Text } from '../../../ui';
import { ButtonSlide } from './ButtonSlide';

/**
 * `state` doubles as the name of the style that colours the dot.
 */
const TransferState = ({ text, state }: { text: string; state: 'accepted' | 'pending' }) => (
  <View style={styles.state}>
    <View style={[styles.dot, styles[state]]} />
    <Text type="TEXT_L11">{text}</Text>
  </View>
);

const SlidingIn = ({ progress, children }: { progress: SharedValue<number>; children: ReactNode }) => {
  // Moves the buttons in from the right as the row opens. They start 200 to the right, more than
  // the 160 that two buttons of 80 take, and reach their place at progress 1; at 0.45, halfway
  // between 0.3 and 0.6, the offset is 112.5. With 'clamp', a progress above 1 leaves them at 0
  // instead of moving them further left.
  const offset = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(progress.value, [0, 0.3, 0.6, 0.8, 1], [200, 150, 75, 20, 0], 'clamp') }],
  }));
  return <Animated.View style={[styles.buttons, offset]}>{children}</Animated.View>;
};

interface TransferRequestCardProps {
  item: TransferRequest;
  name: string;
  /** When this turns false, the swiped row closes. */
  mayStayOpen: boolean;
  /** Called when the user begins to swipe the row open. */
  handleOpenSwipeCb: (requestId: number) => void;
  /** Resolves with true when the request was sent; the row then closes. */
  onTransferPress: (request: TransferRequest) => Promise<boolean>;
  /**
   * Gives no result to wait for, and the card does not close the row after calling it.
   */
  onDeleteTransferPress: (request: TransferRequest) => void;
}

/** A transfer request. While it is pending, a swipe shows the buttons to resend and to delete it. */
export const TransferRequestCard = memo(
  ({
    item,
    name,
    mayStayOpen,
    handleOpenSwipeCb,
    onTransferPress,
    onDeleteTransferPress,
  }: TransferRequestCardProps) => {
    const { t } = useTranslation();
    // Stays null for an accepted request, which has no `Swipeable`; the calls on it are optional
    // for that reason.
    const swipe = useRef<SwipeableMethods>(null);

    // Closes this row when the parent lets another one open. It also runs on mount, when the row
    // is still closed.
    useEffect(() => {
      if (!mayStayOpen) swipe.current?.close();
    }, [mayStayOpen]);

    // When the request was not sent, the row stays open and the button can be pressed again. The
    // ref is read after the wait, when the row may already be gone.
    const resend = async () => {
      if (await onTransferPress(item)) swipe.current?.close();
    };

    // `progress` comes from the swipe component and goes on as a shared value, so the buttons
    // follow the finger without a React render for each step.
    const buttons = (progress: SharedValue<number>) => (
      <SlidingIn progress={progress}>
        <ButtonSlide
          type="request"
          iconName="mail"
          text={t('TRANSFER_REQUESTS_HISTORY.SLIDE_REQUEST')}
          onPress={resend}
        />
        <ButtonSlide
          type="delete"
          iconName="delete"
          text={t('TRANSFER_REQUESTS_HISTORY.SLIDE_DELETE')}
          onPress={() => onDeleteTransferPress(item)}
        />
      </SlidingIn>
    );

    const row = (
      <View style={styles.row}>
        <CircleIcon name="transfer" size="big" color="black" style={styles.icon} />
        <View style={styles.texts}>
          <Text type="TEXT_L5" numberOfLines={1}>
            {name}
          </Text>
          <TransferState
            state={item.accepted ? 'accepted' : 'pending'}
            text={t(item.accepted ? 'TRANSFER_STATE.ACCEPTED' : 'TRANSFER_STATE.PENDING')}
          />
          <Text type="TEXT_L11">
            {t('TRANSFER_STATE.FROM', { firstName: item.firstName, lastName: item.lastName })}
          </Text>
        </View>
      </View>
    );

    // The callback fires when the drag starts, not when the row is fully open, so another open row
    // begins to close while this one is still moving. `overshootRight` is off to stop the row at
    // the width of the buttons.
    return (
      <View testID={`transfer of ${name}`}>
        {item.accepted ? (
          row
        ) : (
          <Swipeable
            ref={swipe}
            dragOffsetFromLeftEdge={5}
            overshootRight={false}
            renderRightActions={buttons}
            onSwipeableOpenStartDrag={() => handleOpenSwipeCb(item.id)}
          >
            {row}
          </Swipeable>
        )}
        <RowSeparator />
      </View>
    );
  },
);
TransferRequestCard.displayName = 'TransferRequestCard';

/**
 * The row needs its solid background because the buttons lie behind it and would show through.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 98,
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.DEFAULT,
    padding: PADDING.DEFAULT,
    backgroundColor: COLORS.WHITE,
  },
  icon: { width: 44, height: 44 },
  texts: { flex: 1, gap: 2 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  accepted: { backgroundColor: COLORS.GREEN_NORMAL },
  pending: { backgroundColor: COLORS.YELLOW_NORMAL },
  buttons: { flexDirection: 'row' },
});
