/*
 * Checks the nation and language choices against a real store. Both helper hooks run in one
 * rendered hook, actions change the stored values, and the tests read which option comes first and
 * which is selected.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { settingsActions } from '../../app/settings';
import { createStore } from '../../app/store';
import { i18n } from '../../i18n/i18n';
import { authActions } from '..';
import { useLanguageHelper } from './useLanguageHelper';
import { useNationHelper } from './useNationHelper';

/**
 * Builds a fresh store for a test, so no nation, language or setting carries over from an earlier
 * one.
 */
const open = () => {
  // The language is fixed first because a later test expects the English word "Automatic".
  i18n.changeLanguage('en');
  const { store } = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => ({ ...useNationHelper(), ...useLanguageHelper() }), { wrapper });
  // Wrapping the dispatch in `act` lets the hooks render again before the next expectation reads
  // `result.current`.
  return { result, dispatch: (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action)) };
};

test('the stored nation and language come first and are selected, until the user selects another', () => {
  const { result, dispatch } = open();
  expect(result.current.selectedNationItem).toBeUndefined();
  expect(result.current.getNations[0].id).toBe('Afghanistan');

  dispatch(authActions.setSignupData({ nation: 'Italy', language: 'de-DE' }));
  expect(result.current.selectedNationItem?.id).toBe('Italy');
  // Moving Italy to the front leaves the other nations in their order, so Afghanistan follows.
  expect(result.current.getNations.map(({ id }) => id).slice(0, 2)).toEqual(['Italy', 'Afghanistan']);
  expect(result.current.getLanguages.map(({ description }) => description).slice(0, 2)).toEqual([
    'Deutsch',
    'Italiano',
  ]);

  act(() => result.current.setSelectedNationItem({ id: 'France', description: 'France' }));
  expect(result.current.selectedNationItem?.id).toBe('France');
  // Selecting France moves nothing: the order follows the stored nation, which is still Italy.
  expect(result.current.getNations[0].id).toBe('Italy');

  // IDs are compared exactly, so "italy" in lower case matches no option. Nothing is selected, and
  // the list returns to its own order.
  dispatch(authActions.setSignupData({ nation: 'italy' }));
  expect(result.current.selectedNationItem).toBeUndefined();
  expect(result.current.getNations[0].id).toBe('Afghanistan');
});

test("the automatic choice of the app's language follows the language in use", () => {
  const { result, dispatch } = open();
  expect(result.current.selectedAppLanguageItem).toEqual({ id: '00', description: 'Automatic' });
  act(() => i18n.changeLanguage('de'));
  expect(result.current.selectedAppLanguageItem?.description).toBe('Automatisch');
  dispatch(settingsActions.setAppLanguageCode('de'));
  // Once "de" is stored, it moves ahead of the automatic entry "00", which had been first.
  expect(result.current.getAppLanguages.map(({ id }) => id).slice(0, 2)).toEqual(['de', '00']);
});
