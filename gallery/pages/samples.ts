/**
 * Holds the German sample texts and the empty handler for the gallery pages.
 */
export const LONG_WORD = 'Sicherheitseinrichtungsüberprüfung';
export const SENTENCE =
  'Die Sicherheitseinrichtungen der Automatisierung konnten nicht vollständig synchronisiert werden.';
export const nothing = () => {};
