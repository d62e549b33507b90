/*
 * Lays out a picker above its confirm button. It holds no value: the component around it keeps the
 * current choice and reads it in `onSelect`.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonText } from '../buttons/ButtonText';
import { MARGIN, PADDING } from '../theme';

/** A picker in the bottom sheet, with the button that confirms its value. */
export const PickerDrawer = ({ onSelect, style, children, ...others }: ViewProps & { onSelect: () => void }) => {
  const { t } = useTranslation();

  return (
    <View {...others} style={[styles.drawer, style]}>
      {children}
      <ButtonText onPress={onSelect}>{t('GLOBAL.SELECT')}</ButtonText>
    </View>
  );
};

/**
 * `flexShrink` lets the drawer get smaller than its content when the parent lacks room.
 */
const styles = StyleSheet.create({
  drawer: { flexShrink: 1, gap: MARGIN.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
});
