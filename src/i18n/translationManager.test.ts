import { boardServices } from '../platform/boardServices';
import { i18n } from './i18n';
import { changeAppLanguage } from './translationManager';

test('the language changes whatever the board library says to it', async () => {
  jest.spyOn(boardServices, 'setLanguage').mockImplementation(() => {
    throw new Error('Not initialised');
  });
  await changeAppLanguage('de');
  expect(i18n.language).toBe('de');
});
