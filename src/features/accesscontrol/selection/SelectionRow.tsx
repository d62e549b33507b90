/*
 * Draws one row of a selection list: icon and title, an optional description below them, and the
 * mark at the right end. It keeps no state of its own, so a tap only calls `onPress`, and the mark
 * changes once the parent passes a new `isChosen`.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceMark, COLORS, Icon, MARGIN, Text, Touchable } from '../../../ui';
import type { SelectionType } from './selection';

interface SelectionRowProps {
  /**
   * Its values 'checkbox' and 'radio' serve both as the accessibility role of the row and as the
   * type of the mark.
   */
  selectionType: SelectionType;
  icon?: string;
  title: string;
  description?: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The `!!` turns an empty description into false, so that no bare string lands directly inside a
 * `View`.
 */
export const SelectionRow = ({ selectionType, icon, title, description, isChosen, onPress }: SelectionRowProps) => (
  <Touchable role={selectionType} aria-checked={isChosen} onPress={onPress} style={styles.row}>
    <View style={styles.texts}>
      <View style={styles.heading}>
        <Icon name={icon} size="small" color="gray" />
        <Text type="TEXT_L7" customStyle={styles.texts}>
          {title}
        </Text>
      </View>
      {!!description && (
        <Text type="TEXT_L11" numberOfLines={2} customStyle={styles.description}>
          {description}
        </Text>
      )}
    </View>
    <ChoiceMark type={selectionType} selected={isChosen} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: MARGIN.DEFAULT, paddingVertical: 12 },
  texts: { flex: 1 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  description: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
