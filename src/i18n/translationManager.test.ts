/*
 * Checks that a failure in the board library neither rejects the language change nor undoes it in
 * the app.
 */
import { boardServices } from '../platform/boardServices';
import { i18n } from './i18n';
import { changeAppLanguage } from './translationManager';

test('the language changes even if the board library throws an error', async () => {
  jest.spyOn(boardServices, 'setLanguage').mockImplementation(() => {
    throw new Error('Not initialised');
  });
  await changeAppLanguage('de');
  expect(i18n.language).toBe('de');
});
