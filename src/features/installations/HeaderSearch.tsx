/*
 * Renders a search field that reports its text to the caller on every change, without a submit
 * step. The component owns the text, and `onSearch` only receives it, so a parent cannot set or
 * reset it through props. Focus is tracked separately, just to hide the placeholder while the user
 * is in the field.
 */
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonIcon, COLORS, endTypingOnPress, fieldStyles, Icon, MARGIN, PADDING } from '../../ui';

interface HeaderSearchProps {
  onSearch: (text: string) => void;
}

const MAX_LENGTH = 10;

/** The search field of the blue headers. */
export const HeaderSearch = ({ onSearch }: HeaderSearchProps) => {
  const { t } = useTranslation();
  // Handed to the row's press handling as well, which needs the field itself.
  const input = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const [text, setText] = useState('');

  // Typing and the clear button both go through here, so the visible text and the caller's results
  // cannot drift apart. Clearing reports an empty text.
  const change = (typed: string) => {
    setText(typed);
    onSearch(typed);
  };

  return (
    <View {...endTypingOnPress(input)} style={styles.row}>
      <Icon name="search" size="big" color="white" />
      <TextInput
        ref={input}
        value={text}
        onChangeText={change}
        aria-label={t('GLOBAL.SEARCH')}
        placeholder={isFocused ? undefined : t('GLOBAL.SEARCH')}
        placeholderTextColor={COLORS.WHITE}
        maxLength={MAX_LENGTH}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[fieldStyles.typed, fieldStyles.value, styles.input]}
      />
      {text !== '' && (
        <ButtonIcon
          iconName="close"
          variant="secondary"
          darkTheme
          accessibilityLabel={t('GLOBAL.DELETE')}
          onPress={() => change('')}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.SMALL,
    marginTop: MARGIN.DEFAULT,
    paddingLeft: PADDING.SMALL,
    borderRadius: 6,
    backgroundColor: COLORS.BG_CARDS,
  },
  input: { flex: 1, minWidth: 0, minHeight: 44, padding: 0, color: COLORS.WHITE },
});
