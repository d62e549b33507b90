/*
 * Shows one text field and a save button, and hands the typed text to whoever opened the drawer.
 * The text stays in local state while it is edited, so the caller sees nothing until the button is
 * pressed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, COLORS, DrawerScroll, Inputs, MARGIN, PADDING, Text } from '../../../ui';

interface EditDescriptionProps {
  description?: string;
  /**
   * Gets the text exactly as typed, without trimming. It is never empty, since the button is
   * disabled for an empty field.
   */
  onConfirmPress: (description: string) => void;
}

/** Renames a tag that is not saved yet. */
export const EditDescription = ({ description = '', onConfirmPress }: EditDescriptionProps) => {
  const { t } = useTranslation();
  // `description` only seeds the state at the first render. A later change of the prop does not
  // replace what the user has typed.
  const [text, setText] = useState(description);

  return (
    <DrawerScroll>
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
          {t('VYKA_TAG.RECAP_TITLE_DRAWER')}
        </Text>
        <Text customStyle={styles.description}>{t('VYKA_TAG.RECAP_DESCRIPTION_DRAWER')}</Text>
        <Inputs
          id="description"
          placeholder={t('VYKA_TAG.PLACEHOLDER_DESCRIPTION')}
          autoFocus
          autoCapitalize="sentences"
          value={text}
          setValue={setText}
        />
        <ButtonText disabled={!text} onPress={() => onConfirmPress(text)}>
          {t('GLOBAL.SAVE_CHANGES')}
        </ButtonText>
      </View>
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({
  body: { gap: MARGIN.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  title: { textAlign: 'center' },
  description: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_4 },
});
