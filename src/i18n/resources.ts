import { dateLocaleOf } from './dateLocales';
import { LANGUAGES, type Language } from './languages';
import type english from './resources/en.json';
import { textsOf } from './texts';

export interface TranslationTree {
  [name: string]: string | TranslationTree;
}

type KeysOf<Tree> = {
  [Name in keyof Tree & string]: Tree[Name] extends string ? Name : `${Name}.${KeysOf<Tree[Name]>}`;
}[keyof Tree & string];

/** The keys of all texts. A key that is built at run time needs a type assertion. */
export type TranslationKey = KeysOf<typeof english>;

const resourcesOf = (language: Language) => ({
  get translation(): TranslationTree {
    return textsOf(language);
  },
  get localeFns() {
    return dateLocaleOf(language);
  },
});

export type LanguageResources = ReturnType<typeof resourcesOf>;

// `resourcesOf` has getters, so that only the languages in use are loaded.
export const DEFAULT_RESOURCES = Object.fromEntries(
  LANGUAGES.map((language) => [language, resourcesOf(language)]),
) as Record<Language, LanguageResources>;
