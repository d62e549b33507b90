import type { Locale } from 'date-fns';
import type { Language } from './languages';
import type english from './resources/en.json';

export interface TranslationTree {
  [name: string]: string | TranslationTree;
}

type KeysOf<Tree> = {
  [Name in keyof Tree & string]: Tree[Name] extends string ? Name : `${Name}.${KeysOf<Tree[Name]>}`;
}[keyof Tree & string];

/** Every text of the app. A key that is put together at run time is asserted to be one. */
export type TranslationKey = KeysOf<typeof english>;

export type LanguageResources = { readonly translation: TranslationTree; readonly localeFns: Locale };

// Read when first asked for, so that only the languages in use are loaded.
export const DEFAULT_RESOURCES: Record<Language, LanguageResources> = {
  de: {
    get translation() {
      return require('./resources/de.json');
    },
    get localeFns() {
      return require('date-fns/locale/de').de;
    },
  },
  en: {
    get translation() {
      return require('./resources/en.json');
    },
    get localeFns() {
      return require('date-fns/locale/en-US').enUS;
    },
  },
  es: {
    get translation() {
      return require('./resources/es.json');
    },
    get localeFns() {
      return require('date-fns/locale/es').es;
    },
  },
  fr: {
    get translation() {
      return require('./resources/fr.json');
    },
    get localeFns() {
      return require('date-fns/locale/fr').fr;
    },
  },
  it: {
    get translation() {
      return require('./resources/it.json');
    },
    get localeFns() {
      return require('date-fns/locale/it').it;
    },
  },
  nl: {
    get translation() {
      return require('./resources/nl.json');
    },
    get localeFns() {
      return require('date-fns/locale/nl').nl;
    },
  },
  pl: {
    get translation() {
      return require('./resources/pl.json');
    },
    get localeFns() {
      return require('date-fns/locale/pl').pl;
    },
  },
  ru: {
    get translation() {
      return require('./resources/ru.json');
    },
    get localeFns() {
      return require('date-fns/locale/ru').ru;
    },
  },
  sk: {
    get translation() {
      return require('./resources/sk.json');
    },
    get localeFns() {
      return require('date-fns/locale/sk').sk;
    },
  },
};
