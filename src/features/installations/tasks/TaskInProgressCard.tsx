/*
 * Card that shows the description of a task state and reports a press on it. The state comes in as
 * a number and is turned into text through the task states in the store. A link is drawn inside
 * for its looks, but the `ItemCard` around it takes the press.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, COLORS, Icon, ItemCard, PADDING, Text, textStyles } from '../../../ui';

interface TaskInProgressCardProps extends ViewProps {
  /** The state of a cloud task. */
  status?: number;
  /**
   * Pass the same function between renders, otherwise `memo` sees a changed prop and renders the
   * card again.
   */
  onPress: () => void;
}

/** Shows that the cloud is working on a device or an installation. */
export const TaskInProgressCard = memo(({ status, onPress, style, ...others }: TaskInProgressCardProps) => {
  const { t } = useTranslation();
  const taskStates = useAppSelector(installationsSelectors.getTaskStates);
  // Status 3 with a stored state of id 3 gives that state's description. A missing status, or one
  // that is not in the store, gives an empty text, and the card can still be pressed.
  const description = taskStates.find(({ id }) => id === status)?.description ?? '';

  // `pointerEvents="none"` lets a touch on the link through to the card, and the two false props
  // keep screen readers and keyboard focus from stopping at it.
  return (
    <View {...others} style={[styles.container, style]}>
      <ItemCard onPress={onPress}>
        <View style={styles.row}>
          <View>
            <Icon name="cloud" size="statusBig" color="gray" />
            <Icon name="info-status" size="small" color="gray" style={styles.info} />
            <View style={styles.badge} />
          </View>
          <View style={styles.texts}>
            <Text>{t('CLOUD_OPERATIONS.TITLE')}</Text>
            <ButtonLink
              variant="secondary"
              text={description}
              textStyle={textStyles.text_l11}
              accessible={false}
              focusable={false}
              pointerEvents="none"
            />
          </View>
          <Icon name="forward" color="black" />
        </View>
      </ItemCard>
    </View>
  );
});
TaskInProgressCard.displayName = 'TaskInProgressCard';

/**
 * `info` and `badge` are placed over the cloud icon, relative to the view that wraps the three;
 * the badge is round because its radius is half its size of 12.
 */
const styles = StyleSheet.create({
  container: { paddingHorizontal: PADDING.DEFAULT },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  info: { position: 'absolute', left: 11, bottom: 9 },
  badge: {
    position: 'absolute',
    left: 30,
    bottom: 2,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: COLORS.YELLOW_NORMAL,
  },
  texts: { flex: 1 },
});
