/*
 * Translates a key and turns the marks in the result into styled pieces. `ht` puts the text
 * together, looks for "##" first and for "**" second, and lets `cutAt` split it. A text without
 * marks comes back as a plain string, so the caller must place the result inside a `Text`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import type { TextTypes } from '../theme';
import { Text } from './Text';
import { textStyles } from './textStyles';

interface MarkedText {
  function18n: ReturnType<typeof useTranslation>;
  key: TranslationKey;
  type?: TextTypes;
  /** Runs when underlined words are pressed. */
  onPress?: () => void;
  /** The name of the text's placeholder */
  valueKey?: string;
  value?: string;
  textToPrepend?: string;
}

/**
 * Pieces at odd positions follow an opening mark. "**Terms** and" is cut into "", "Terms" and "
 * and", so position 1 is the marked one even when the text starts with a mark.
 */
const cutAt = (mark: string, text: string, draw: (piece: string, isMarked: boolean, key: number) => ReactNode) =>
  text.split(mark).map((piece, position) => draw(piece, position % 2 === 1, position));

/** A translated text whose words between "**" are a link and those between "##" semi-bold. */
export const ht = ({
  function18n: { t },
  key,
  type = 'TEXT_L8',
  onPress,
  valueKey,
  value,
  textToPrepend = '',
}: MarkedText): ReactNode => {
  // The prefix is added before the search, so marks in it count too. An empty `value` is treated
  // as none, and `t` then gets no options.
  const text = textToPrepend + t(key, valueKey && value ? { [valueKey]: value } : undefined);

  // Goes before "**", which then stays in the text as it is. Unmarked pieces are TEXT_L9 here,
  // whatever `type` says.
  if (text.includes('##'))
    return cutAt('##', text, (piece, isMarked, position) => (
      <Text key={position} type={isMarked ? type : 'TEXT_L9'} customStyle={isMarked && textStyles.text_l8}>
        {piece}
      </Text>
    ));
  if (text.includes('**'))
    return (
      <Text type={type}>
        {cutAt('**', text, (piece, isMarked, position) =>
          isMarked ? (
            <Text key={position} type={type} role="link" onPress={onPress} customStyle={styles.link}>
              {piece}
            </Text>
          ) : (
            <Text key={position} type={type}>
              {piece}
            </Text>
          ),
        )}
      </Text>
    );
  return text;
};

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
