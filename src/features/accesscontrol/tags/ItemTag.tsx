/*
 * Draws one row with a description, a code and two icon buttons. It holds no state: both buttons
 * only call back, and the parent changes the list and passes new texts.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, Text } from '../../../ui';

interface ItemTagProps extends ViewProps {
  description: string;
  code: string;
  onEditPress: () => void;
  onDeletePress: () => void;
}

/** A tag that was read and is not saved yet. */
export const ItemTag = ({ description, code, onEditPress, onDeletePress, style, ...others }: ItemTagProps) => {
  const { t } = useTranslation();

  // `style` is kept out of `others` and placed after `styles.row`, so a caller's value wins where
  // both set the same property and the rest of the row's layout stays.
  return (
    <View {...others} style={[styles.row, style]}>
      <View style={styles.texts}>
        <Text type="TEXT_B2">{description}</Text>
        <Text type="TEXT_L11" customStyle={styles.code}>
          {t('VYKA_TAG.CODE', { num: code })}
        </Text>
      </View>
      <ButtonIcon iconName="edit" variant="secondary" onPress={onEditPress} />
      <ButtonIcon iconName="delete" variant="secondary" onPress={onDeletePress} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 12 },
  texts: { flex: 1 },
  code: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
