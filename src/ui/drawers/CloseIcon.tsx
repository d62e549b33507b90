import { StyleSheet } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { PADDING } from '../theme';

/** The close button in the upper right corner of a drawer's content. */
export const CloseIcon = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <ButtonIcon
      iconName="close"
      variant="secondary"
      accessibilityLabel={t('GLOBAL.CLOSE')}
      onPress={onPress}
      style={styles.icon}
    />
  );
};

const styles = StyleSheet.create({ icon: { position: 'absolute', top: 0, right: PADDING.DEFAULT, zIndex: 1 } });
