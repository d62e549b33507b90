/*
 * Lays out the progress of a running task with a stop button that stays in the sticky footer. It
 * keeps no state: progress, texts and the aborting flag all come from the caller.
 */
import { StyleSheet, View } from 'react-native';
import {
  ButtonText,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  MARGIN,
  NotificationCard,
  PADDING,
  PercentageCircularProgressIndicator,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';

interface TaskProgressScreenProps {
  title: string;
  description: string;
  /**
   * Goes to the ring unchanged as its percentage.
   */
  progress: number;
  /** A card that offers to let the task run in the background */
  notice?: { title: string; linkText: string; onLinkPress: () => void };
  stopText: string;
  /**
   * Disables the stop button, so a second press cannot ask for another stop while one is under
   * way.
   */
  isAborting: boolean;
  onStopPress: () => void;
}

export const TaskProgressScreen = ({
  title,
  description,
  progress,
  notice,
  stopText,
  isAborting,
  onStopPress,
}: TaskProgressScreenProps) => (
  <ScreenContainer
    header={<SimpleHeader />}
    stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
    stickyFooter={
      <ButtonText disabled={isAborting} onPress={onStopPress}>
        {stopText}
      </ButtonText>
    }
  >
    <View style={styles.body}>
      {notice && <NotificationCard type="warning" {...notice} />}
      <Text type="TEXT_H4" role="heading">
        {title}
      </Text>
      <Text customStyle={styles.description}>{description}</Text>
      <View style={styles.ring}>
        <PercentageCircularProgressIndicator percentage={progress} />
      </View>
    </View>
  </ScreenContainer>
);

/**
 * The margin of -40 pulls the ring's box up over the content above it. `pointerEvents: 'none'`
 * goes with it: without it the box could catch touches meant for what it overlaps.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: MARGIN.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  description: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  // Removes the free space above the indicator, which a small phone needs.
  ring: { marginTop: -40, pointerEvents: 'none', flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
