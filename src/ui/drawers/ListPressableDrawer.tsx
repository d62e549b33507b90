/*
 * Turns a list of actions into a column of pressable cards, with an optional back arrow above
 * them. Actions that the role forbids are filtered out before any card is made, while disabled
 * ones keep their place and pass the flag to `ItemCard`. It keeps no state and closes nothing
 * itself; each press runs the item's own handler.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { ItemCard } from '../cards/ItemCard';
import { Icon } from '../icons';
import { DrawerScroll } from '../sheet/DrawerScroll';
import { Text } from '../texts/Text';
import { PADDING } from '../theme';

export interface ListPressableDrawerItem {
  /**
   * Also serves as the React key, so it must be unique among the items shown; `id` is not used for
   * that.
   */
  text: string;
  iconName: string;
  onPress: () => void;
  disabled?: boolean;
  /** Whether the user's role allows the action. If not, it is not listed. */
  canMyRole: boolean;
  /** The caller's own key; not shown. */
  id?: number;
}

interface ListPressableDrawerProps extends ViewProps {
  /**
   * Shown in the given order. An empty list, or one without a permitted action, leaves the scroll
   * area empty.
   */
  data: ListPressableDrawerItem[];
  onBackPress?: () => void;
}

/** A menu of actions in the bottom sheet. */
export const ListPressableDrawer = ({ data, onBackPress, style, ...others }: ListPressableDrawerProps) => (
  <View {...others} style={[styles.container, style]}>
    {onBackPress && <ButtonIcon iconName="arrow-left" variant="secondary" onPress={onBackPress} style={styles.back} />}
    <DrawerScroll>
      {data
        .filter(({ canMyRole }) => canMyRole)
        .map(({ text, iconName, onPress, disabled }) => (
          <ItemCard key={text} disabled={disabled} onPress={onPress} style={styles.row}>
            <View style={styles.content}>
              <Icon name={iconName} color="black" />
              <Text type="TEXT_L4" customStyle={styles.text}>
                {text}
              </Text>
            </View>
          </ItemCard>
        ))}
    </DrawerScroll>
  </View>
);
ListPressableDrawer.displayName = 'ListPressableDrawer';

/**
 * The container's negative bottom margin cancels the 16 that the last row leaves beneath itself,
 * so change it together with the row's `marginBottom`.
 */
const styles = StyleSheet.create({
  container: { flexShrink: 1, width: '100%', marginBottom: -16, paddingTop: 20, paddingHorizontal: PADDING.DEFAULT },
  // In the sheet's header, opposite its close button.
  back: { position: 'absolute', top: -88, left: 8 },
  row: { marginBottom: 16 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  text: { flexShrink: 1 },
});
