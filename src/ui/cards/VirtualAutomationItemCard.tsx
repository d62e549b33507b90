/*
 * Renders a pressable row with an icon on a disc, a title, a description and a forward icon. The
 * caller passes translation keys instead of finished texts, and the row translates them while
 * rendering.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VirtualAutomationActionType } from '../../domain/enumerations/automations';
import { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { Touchable } from '../controls/Touchable';
import { CircleIcon, Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS } from '../theme';

export interface VirtualAutomationItemCardProps {
  type: VirtualAutomationActionType;
  title: TranslationKey;
  description: TranslationKey;
  icon: string;
  /**
   * Receives the type of the pressed row, so one handler can serve the whole list. Because the row
   * is memoized, a handler that stays the same function lets unchanged rows skip rendering.
   */
  onVirtualElementPress: (type: VirtualAutomationActionType) => void;
}

/** A row in the list of a virtual automation's actions. */
export const VirtualAutomationItemCard = memo(
  ({ type, title, description, icon, onVirtualElementPress }: VirtualAutomationItemCardProps) => {
    const { t } = useTranslation();

    return (
      <Touchable onPress={() => onVirtualElementPress(type)} style={styles.row}>
        <CircleIcon name={icon} size="big" color="blue" backgroundColor={COLORS.LIGHT_BLUE_2} style={styles.disc} />
        <View style={styles.texts}>
          <Text type="TEXT_B2" customStyle={styles.title}>
            {t(title)}
          </Text>
          <Text type="TEXT_L11">{t(description)}</Text>
        </View>
        <Icon name="forward" size="big" color="black" />
      </Touchable>
    );
  },
);
VirtualAutomationItemCard.displayName = 'VirtualAutomationItemCard';

/**
 * texts takes the width between the two icons, so a long description wraps there.
 */
const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 18 },
  disc: { width: 36, height: 36 },
  texts: { flex: 1 },
  title: { marginBottom: 4 },
});
