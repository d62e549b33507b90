/*
 * Draws one row for a rule: its name, and chips with the sizes of its lists. It works from its
 * props alone, and passes those it does not use itself, such as `onPress`, on to `Touchable`. The
 * keypad and tag chips need their flag, so a caller that leaves it out gets a row without them.
 */
import { StyleSheet, View } from 'react-native';
import type { VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { Chip, chipVariantOf, Icon, MARGIN, Text, Touchable, type TouchableProps } from '../../../ui';

interface CountProps {
  icon: string;
  /** The icon's text for screen readers */
  name: TranslationKey;
  list?: unknown[];
  updating?: boolean;
}

const Count = ({ icon, name, list, updating }: CountProps) => {
  const { t } = useTranslation();
  // A missing list counts as 0, just like an empty one, and the same number decides the look of
  // the chip.
  const count = list?.length ?? 0;

  return (
    <Chip variant={chipVariantOf(count)} leftIcon={{ name: icon, accessibilityLabel: t(name) }} updating={updating}>
      {count}
    </Chip>
  );
};

/**
 * `children` is left out because the row supplies its own content, which would override a
 * caller's.
 */
interface RuleItemProps extends Omit<TouchableProps, 'children'> {
  rule: VykaRuleWithMembers;
  hasKeyboard?: boolean;
  hasTagReader?: boolean;
  /**
   * Each of these flags reaches one chip, so the lists can be fetched independently without
   * marking the whole row.
   */
  timesliceUpdating?: boolean;
  contactsUpdating?: boolean;
  keypadsUpdating?: boolean;
  tagsUpdating?: boolean;
}

/** A rule, with the numbers of its time slices, contacts, keypad codes and tags. */
export const RuleItem = ({
  rule,
  hasKeyboard,
  hasTagReader,
  timesliceUpdating,
  contactsUpdating,
  keypadsUpdating,
  tagsUpdating,
  disabled,
  style,
  ...others
}: RuleItemProps) => (
  <Touchable {...others} disabled={disabled} style={[styles.row, style]}>
    <View style={styles.content}>
      <Text type="TEXT_B2">{rule.Name}</Text>
      <View style={styles.counts}>
        <Count
          icon="timer"
          name="VYKA_RULES.TIMESLICES_AND_SPECIALPERIODS"
          list={rule.Timeslices}
          updating={timesliceUpdating}
        />
        <Count icon="address-book" name="VYKA_RULES.CONTACTS" list={rule.Contacts} updating={contactsUpdating} />
        {hasKeyboard && (
          <Count icon="keyboard" name="VYKA_RULES.KEYPADS" list={rule.Keypads} updating={keypadsUpdating} />
        )}
        {hasTagReader && <Count icon="card" name="VYKA_RULES.TAGS" list={rule.Tags} updating={tagsUpdating} />}
      </View>
    </View>
    {!disabled && <Icon name="forward" size="big" color="black" />}
  </Touchable>
);

/**
 * The caller's `style` comes after `row` and wins where both set a value. `flex: 1` on `content`
 * keeps the arrow at the far edge, and the chips wrap when the row is too narrow for them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL, paddingVertical: 12 },
  content: { flex: 1, gap: MARGIN.SMALL },
  counts: { flexDirection: 'row', flexWrap: 'wrap', gap: MARGIN.SMALL },
});
