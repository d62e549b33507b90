import type { Language } from '../src/i18n/languages';
import { textsOf } from '../src/i18n/texts.native';

/** Returns the text of a key in a language. Any other text is returned unchanged. */
export const readIn =
  (language: Language) =>
  (textOrKey: string, values: Record<string, string> = {}) => {
    const found = textOrKey
      .split('.')
      .reduce<unknown>((node, name) => (node as Record<string, unknown> | undefined)?.[name], textsOf(language));
    if (!found && /^[A-Z][A-Z\d_]*(\.[A-Z\d_]+)+$/.test(textOrKey)) throw new Error(`There is no text ${textOrKey}`);
    const text = typeof found === 'string' ? found : textOrKey;
    return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name) => values[name] ?? placeholder);
  };
