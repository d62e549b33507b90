/*
 * A text field with a search icon and a filter button. The text is kept here, not in the parent,
 * and both ways of changing it, typing and the clear button, go through `search`, so that the
 * parent hears of every change.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, fieldStyles, Icon, PADDING, textStyles } from '../../../ui';

interface SearchBarProps {
  /**
   * Called on each change with the whole text, without delay, and with an empty text after
   * clearing. If it is absent, typing still shows in the field.
   */
  onSearch?: (text: string) => void;
  onFilterPress?: () => void;
}

export const SearchBar = ({ onSearch, onFilterPress }: SearchBarProps) => {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  // Serves only to hide the placeholder during typing; the `aria-label` keeps naming the field
  // meanwhile.
  const [isFocused, setIsFocused] = useState(false);

  const search = (changed: string) => {
    setText(changed);
    onSearch?.(changed);
  };

  // Goes through `search` rather than `setText`, or the parent would keep filtering by the old
  // text. Dismissing the keyboard also takes the focus away, which brings the placeholder back.
  const clear = () => {
    search('');
    Keyboard.dismiss();
  };

  return (
    <View style={styles.bar}>
      {/* Only around the icon: in a browser, a tap on the field would otherwise dismiss the keyboard too. */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => Keyboard.dismiss()}>
        <Icon name="search" color="black" />
      </Pressable>
      <TextInput
        aria-label={t('GLOBAL.SEARCH')}
        placeholder={isFocused ? '' : t('GLOBAL.SEARCH')}
        placeholderTextColor={COLORS.PRIMARY_DARK_BLUE_4}
        maxLength={10}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        value={text}
        onChangeText={search}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[textStyles.text_l9, fieldStyles.typed, styles.field]}
      />
      {!!text && <ButtonIcon iconName="close" variant="secondary" onPress={clear} />}
      <ButtonIcon iconName="filter-list" variant="secondary" onPress={onFilterPress} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.SMALL,
    marginHorizontal: PADDING.DEFAULT,
    paddingLeft: 12,
    paddingRight: PADDING.SMALL / 2,
    borderRadius: 8,
    backgroundColor: COLORS.WHITE,
  },
  field: { flex: 1, minWidth: 0, minHeight: 44, padding: 0, color: COLORS.BLACK },
});
