import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { ht, Icon, PADDING, Text, Touchable } from '../../../ui';

interface ConsentCheckboxProps {
  text: TranslationKey;
  isGiven: boolean;
  onPress: () => void;
  /** Called when the marked words in the text are pressed. */
  onLinkPress: () => void;
}

/** The text is beside the checkbox, not inside it, where a screen reader could not reach the link. */
export const ConsentCheckbox = ({ text, isGiven, onPress, onLinkPress }: ConsentCheckboxProps) => {
  const translation = useTranslation();

  return (
    <View style={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={isGiven}
        aria-label={translation.t(text).replaceAll('**', '')}
        onPress={onPress}
        style={styles.box}
      >
        <Icon name={isGiven ? 'selected-checkbox-big' : 'empty-checkbox-big'} size="big" color="bluette" />
      </Touchable>
      {/* A pressable text has the role "link" by default, and VoiceOver would not find the link inside it. */}
      <Text role="none" onPress={onPress} suppressHighlighting customStyle={styles.text}>
        {ht({ function18n: translation, key: text, type: 'TEXT_L9', onPress: onLinkPress })}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  box: { minWidth: 36, minHeight: 44, paddingTop: PADDING.SMALL },
  text: { flex: 1, paddingTop: 10 },
});
