/*
 * Checks how the code input spreads text over its eight cells when one cell reports several digits
 * at once. `EmptyCode` holds the state as a real parent would, so each step starts from the code
 * that the previous one left.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { i18n } from '../../../i18n/i18n';
import { ConfirmationCode } from './ConfirmationCode';

// The cells are found by their English label. Returning the promise makes the tests wait for the
// language.
beforeAll(() => i18n.changeLanguage('en'));

const EmptyCode = () => {
  const [code, setCode] = useState('');
  return <ConfirmationCode numberOfCharacters={8} code={code} setCode={setCode} />;
};

// A phone reports the whole text of a cell, and cuts it at `maxLength`.
const enter = (cell: number, text: string) => {
  // Without a `maxLength` on the cell, `slice` ends at undefined and the whole text goes through.
  const field = screen.getByLabelText(`Code ${cell}`);
  fireEvent.changeText(field, text.slice(0, field.props.maxLength));
};

const typed = () => [1, 2, 3, 4, 5, 6, 7, 8].map((cell) => screen.getByLabelText(`Code ${cell}`).props.value).join('');

// In the last case, cell 3 keeps the first two digits, "25", and "719" replaces "80", which gives
// "25719".
test.each<{ label: string; texts: [number, string][]; code: string }>([
  {
    label: 'keys that are pressed before the focus has moved on',
    texts: [
      [1, '2'],
      [1, '25'],
      [1, '258'],
      [4, '0'],
    ],
    code: '2580',
  },
  {
    label: 'a pasted code with spaces, and only as much of it as fits',
    texts: [[1, '25 80 71 36 9']],
    code: '25807136',
  },
  {
    label: 'a part that is pasted over the last digits',
    texts: [
      [1, '2580'],
      [3, '719'],
    ],
    code: '25719',
  },
])('the code takes $label', ({ texts, code }) => {
  render(<EmptyCode />);
  for (const [cell, text] of texts) enter(cell, text);
  expect(typed()).toBe(code);
});

test('a second digit in the focused cell does not overwrite the next one', () => {
  render(<EmptyCode />);
  enter(1, '2580');
  // The cursor may stand beside the digit, which is then not replaced.
  jest.mocked(TextInput.prototype.isFocused).mockReturnValue(true);
  // Written over the cells, "57" would turn 2580 into 2570.
  enter(2, '57');
  expect(typed()).toBe('2580');
});
