/*
 * Draws the gallery page for text: a line in each style of `TextTypes`, lines cut at the end or
 * the head, a translated text with a press handler, and text on a dark section.
 */
import { useTranslation } from '../../src/i18n/i18n';
import { ht, Text, TextTypes } from '../../src/ui';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * `useTranslation` is a hook called among the arguments of `ht`, so this call must stay
 * unconditional.
 */
export const Texts = () => (
  <>
    <Section name="Text">
      {Object.values(TextTypes).map((type) => (
        <Text key={type} type={type}>{`${type} ${LONG_WORD}`}</Text>
      ))}
      <Text numberOfLines={1}>{SENTENCE}</Text>
      <Text numberOfLines={1} ellipsizeMode="head">
        {SENTENCE}
      </Text>
    </Section>
    <Section name="Marked text">
      {ht({
        function18n: useTranslation(),
        key: 'SIGNUP.TERMS_AND_CONDITION.PROMOTIONAL_PLACEHOLDER',
        type: 'TEXT_L9',
        onPress: nothing,
        textToPrepend: '*',
      })}
    </Section>
    <Section name="Text, dark" dark>
      <Text isDarkTheme>{SENTENCE}</Text>
      <Text isDarkTheme customStyle={{ textAlign: 'center' }}>
        {SENTENCE}
      </Text>
    </Section>
  </>
);
