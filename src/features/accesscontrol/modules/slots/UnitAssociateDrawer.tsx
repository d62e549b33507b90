/*
 * Lists units with a search field and lets the user mark one. A press on a row only changes the
 * local selection, which the select button then hands to the parent. Deselecting and adding a unit
 * go straight to the parent and leave the local selection alone. Nothing is stored here, and
 * closing the drawer is up to the parent too.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { VykaUnit } from '../../../../domain/records/accessControl';
import { useTranslation } from '../../../../i18n/i18n';
import { FlashList } from '../../../../platform/flashList';
import {
  ButtonLink,
  ButtonText,
  ChoiceMark,
  COLORS,
  Inputs,
  InputTypes,
  MARGIN,
  PADDING,
  RowSeparator,
  Text,
  Touchable,
  useDelayedSearch,
} from '../../../../ui';
import { OrAddNew } from '../../shared/OrAddNew';
import { containing } from '../../shared/search';

/**
 * `id` has to be unique, as it is both the key of the row and what marks the row as selected.
 * `data` is not read here; it travels with the option to `onSelectPress`.
 */
type UnitOption = { id: string; title: string; description?: string; data: VykaUnit };

interface UnitAssociateDrawerProps extends ViewProps {
  dataSource: UnitOption[];
  /** The unit that the slot calls now */
  initialValue?: UnitOption;
  isSearchable?: boolean;
  onSelectPress: (option: UnitOption) => void;
  /**
   * Called at once, whether or not a unit is selected.
   */
  onDeselectPress: () => void;
  onAddUnitPress: () => void;
}

/**
 * The description is turned into a boolean first, because an empty string would otherwise be
 * rendered as bare text outside a `Text`, which React Native doesn't allow.
 */
const UnitRow = ({ option, selected, onPress }: { option: UnitOption; selected: boolean; onPress: () => void }) => (
  <Touchable role="radio" aria-checked={selected} onPress={onPress} style={styles.row}>
    <View style={styles.fill}>
      <Text type={selected ? 'TEXT_L5' : 'TEXT_L7'}>{option.title}</Text>
      {!!option.description && <Text customStyle={styles.description}>{option.description}</Text>}
    </View>
    <ChoiceMark type="radio" selected={selected} />
  </Touchable>
);

/** Picks the unit that a button of the panel calls. */
export const UnitAssociateDrawer = ({
  dataSource,
  initialValue,
  isSearchable = true,
  onSelectPress,
  onDeselectPress,
  onAddUnitPress,
  style,
  ...others
}: UnitAssociateDrawerProps) => {
  const { t } = useTranslation();
  // The field shows `search`, while the list uses `filter`, so the list is remounted when the
  // filter changes and not on every key press.
  const { search, setSearch, filter } = useDelayedSearch();
  // Starts from `initialValue` and ignores later changes of it. The selection stays when a search
  // hides its row, and can still be confirmed then. It is also passed as `extraData`, since the
  // list would not redraw its rows for a change outside `data`.
  const [selected, setSelected] = useState(initialValue);

  return (
    <View {...others} style={[styles.body, style]}>
      {isSearchable && (
        <Inputs
          type={InputTypes.SEARCH}
          id="search"
          placeholder={t('GLOBAL.SEARCH')}
          value={search}
          setValue={setSearch}
        />
      )}
      <View style={styles.list}>
        <FlashList
          // Remount the list for each search, so that it starts at the top.
          key={filter}
          data={containing(dataSource, filter, ({ title }) => title)}
          extraData={selected}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <UnitRow option={item} selected={item.id === selected?.id} onPress={() => setSelected(item)} />
          )}
          ItemSeparatorComponent={RowSeparator}
          keyboardShouldPersistTaps="handled"
        />
      </View>
      <ButtonText disabled={!selected} onPress={() => selected && onSelectPress(selected)}>
        {t('GLOBAL.SELECT')}
      </ButtonText>
      <ButtonLink darkTheme text={t('GLOBAL.DESELECT')} onPress={onDeselectPress} style={styles.link} />
      <OrAddNew isOrInLowerCase text={t('VYKA_UNIT.NEW_UNIT')} onPress={onAddUnitPress} />
    </View>
  );
};

/**
 * The row's minimum height lets it grow with a description or larger text, and `fill` gives the
 * texts the width that the radio mark leaves.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, flexShrink: 1, paddingHorizontal: PADDING.DEFAULT },
  fill: { flex: 1 },
  // With the keyboard open, some rows stay visible and the buttons below them are pushed out of view.
  list: { flex: 1, minHeight: 120, marginVertical: MARGIN.SMALL },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL, padding: PADDING.SMALL },
  description: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  link: { alignSelf: 'center', marginTop: MARGIN.SMALL },
});
