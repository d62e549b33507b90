/*
 * Shows a contact of a call list with name, phone and a chip for its rule. The contact gives the
 * texts and the unit's entry gives only the RuleId, which is turned into a label here. The card is
 * memoized, yet its hooks can still render it again when what they read changes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VykaContact, VykaContactOfUnit } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { Chip, COLORS, ItemCard, type ItemCardProps, MARGIN, Text } from '../../../ui';
import { useRuleChoice } from '../planning/useRuleChoice';
import { useShownList } from '../shared/useCurrentList';

interface ContactOfUnitCardProps extends ItemCardProps {
  contact: VykaContact;
  unitContact: VykaContactOfUnit;
  /**
   * Used by the edit form, where the rule is being changed below the card.
   */
  hideChip?: boolean;
}

/** An entry of a unit's call list, with the rule that tells when it is called. */
export const ContactOfUnitCard = memo(
  ({ contact, unitContact: { RuleId }, hideChip = false, ...others }: ContactOfUnitCardProps) => {
    const { t } = useTranslation();
    const { getRuleLabel } = useRuleChoice();
    // Called for its effect alone; nothing here uses a result.
    useShownList('rule', RuleId);
    // The second argument is the wording for an entry without a rule. Such an entry gets the empty
    // chip variant, one with a rule the full one, and an empty label shows no chip.
    const label = getRuleLabel(RuleId, t('VYKA_UNIT.ALWAYS_ENABLED_CALL_FORWARDING'));

    return (
      <ItemCard leftIcon="profile" iconSize="big" iconColor="black" hasCircle {...others}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <Text type="TEXT_B2" numberOfLines={1}>
              {contact.Name}
            </Text>
            <Text type="TEXT_L11" numberOfLines={1} ellipsizeMode="head" customStyle={styles.phone}>
              {contact.Phone}
            </Text>
          </View>
          {!hideChip && !!label && (
            <Chip variant={RuleId ? 'full' : 'empty'} textType="TEXT_L10" numberOfLines={2} style={styles.chip}>
              {label}
            </Chip>
          )}
        </View>
      </ItemCard>
    );
  },
);
// The arrow function inside memo has no name of its own for React's developer tools to show.
ContactOfUnitCard.displayName = 'ContactOfUnitCard';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  texts: { flex: 1 },
  phone: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  chip: { maxWidth: '48%' },
});
