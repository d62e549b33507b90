/*
 * Drives the selection list with fake timers, because the search takes effect only after a pause
 * in typing. The tests cover filtering, confirming a selected row and the number of items from
 * which a search field appears.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '../../i18n/i18n';
import { ListItemSelectDrawer, MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH } from './ListItemSelectDrawer';

i18n.changeLanguage('en');

/**
 * Six zones, one more than the limit of 5, so the search field appears without asking for it.
 */
const ZONES = ['Europe/Rome', 'Europe/Paris', 'Asia/Tokyo', 'Asia/Seoul', 'America/Lima', 'America/La_Paz'].map(
  (description, id) => ({ id: String(id), description }),
);
const [, , TOKYO] = ZONES;

/**
 * Goes through `ZONES`, so the result has the order of that array and says nothing about the order
 * on screen.
 */
const listed = () => ZONES.map(({ description }) => description).filter((text) => screen.queryByText(text));

const search = (text: string) => {
  fireEvent.changeText(screen.getByLabelText('Search'), text);
  // The timer's callback updates state, so it has to run inside `act` for the new rows to be
  // rendered before the next check.
  act(() => jest.advanceTimersByTime(300));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a search filters the current rows after a pause in typing, regardless of case', () => {
  render(<ListItemSelectDrawer dataSource={ZONES} />);
  fireEvent.changeText(screen.getByLabelText('Search'), 'ASIA');
  // At 299 ms all six rows are still there; one more millisecond applies the filter.
  act(() => jest.advanceTimersByTime(299));
  expect(listed()).toHaveLength(ZONES.length);
  act(() => jest.advanceTimersByTime(1));
  expect(listed()).toEqual(['Asia/Tokyo', 'Asia/Seoul']);

  // Without Tokyo five zones remain, which is not above the limit, so `isSearchable` keeps the
  // search field for the next step. The filter "ASIA" still applies to the new data.
  screen.rerender(<ListItemSelectDrawer dataSource={ZONES.filter((zone) => zone !== TOKYO)} isSearchable />);
  expect(listed()).toEqual(['Asia/Seoul']);
  search('');
  expect(listed()).toHaveLength(ZONES.length - 1);
});

test('the confirm button needs a selected row, which stays selected when a search hides it', () => {
  const [onItemSelect, onButtonPress] = [jest.fn(), jest.fn()];
  render(
    <ListItemSelectDrawer dataSource={ZONES} onItemSelect={onItemSelect} button={{}} onButtonPress={onButtonPress} />,
  );
  fireEvent.press(screen.getByText('Select'));
  expect(onButtonPress).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('Asia/Tokyo'));
  expect(onItemSelect).toHaveBeenCalledWith(TOKYO);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Asia/Tokyo');
  // No row matches, but the selection is kept apart from the filtered rows, so the button still
  // hands over Tokyo.
  search('nowhere');
  expect(listed()).toEqual([]);
  fireEvent.press(screen.getByText('Select'));
  expect(onButtonPress).toHaveBeenCalledWith(TOKYO);
});

test.each([
  { items: MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH, isSearchable: undefined, hasSearch: false },
  { items: MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH + 1, isSearchable: undefined, hasSearch: true },
  { items: 1, isSearchable: true, hasSearch: true },
  { items: 6, isSearchable: false, hasSearch: false },
])('$items items with isSearchable $isSearchable can be searched: $hasSearch', ({ items, isSearchable, hasSearch }) => {
  render(<ListItemSelectDrawer dataSource={ZONES.slice(0, items)} isSearchable={isSearchable} />);
  expect(screen.queryByLabelText('Search') !== null).toBe(hasSearch);
});
