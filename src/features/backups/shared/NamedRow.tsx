import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, Icon, MARGIN, Text, Touchable } from '../../../ui';

interface NamedRowProps {
  name?: string;
  description: string;
  /** Shows that the entry waits for its upload, instead of the description. */
  createdOffline?: boolean;
  onPress: () => void;
}

/** A row for a backup, a template or a list of board users. */
export const NamedRow = ({ name, description, createdOffline, onPress }: NamedRowProps) => {
  const { t } = useTranslation();

  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <Text type="TEXT_B2">{name}</Text>
        <Text customStyle={createdOffline ? styles.pending : styles.description}>
          {createdOffline ? t('LOCAL_DATA_SYNC.STATES.PENDING') : description}
        </Text>
      </View>
      <Icon name="arrow-right" color="black" />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { paddingVertical: 12, flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  texts: { flex: 1 },
  description: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  pending: { color: COLORS.RED_DARK },
});
