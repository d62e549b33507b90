/*
 * Tests the header in its four kinds: the texts and buttons of each, the filter chips, the search
 * field and the navigation from the home buttons. Each test renders the header through openScreen,
 * which also gives access to the store and the navigation. Expected texts are the English
 * translations, so rewording one of those means changing these tables too.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { installationsActions } from '../../../domain/installations';
import type { Installation } from '../../../domain/records/installations';
import { openScreen } from '../../../testing/openScreen';
import { MainHeader, type MainHeaderProps } from './MainHeader';

/**
 * Numbers the installations from 1 in the order of their names: sites('A', 'B') gives identifiers
 * 1 and 2.
 */
const sites = (...names: string[]) => names.map((name, index) => ({ id: index + 1, name }) as Installation);

// The two home rows differ by isOwner, which swaps the customer contacts for the technicians and
// the support request. The installations rows cover the counts 0, 1 and 2, as each has its own
// wording.
test.each<MainHeaderProps & { shows: string[]; misses: string[] }>([
  {
    type: 'home',
    userInfo: { firstName: 'Tina' },
    shows: ['Hello Tina', 'What would you like to do?', 'Customer contacts', 'Transfer history'],
    misses: ['My technicians', 'Request support'],
  },
  {
    type: 'home',
    isOwner: true,
    shows: ['Hello', 'Add installation', 'My technicians', 'Routines', 'Request support', 'Go to support'],
    misses: ['Customer contacts'],
  },
  {
    type: 'installations',
    installations: [],
    shows: ['Installations', 'You don’t have any installations'],
    misses: ['Add installation'],
  },
  { type: 'installations', installations: sites('Gate'), shows: ['You have 1 installation'], misses: [] },
  { type: 'installations', installations: sites('A', 'B'), shows: ['2 installations in total'], misses: [] },
  { type: 'qiro-hub', shows: ['Tools'], misses: ['Add installation'] },
  { type: 'support', shows: ['Support requests'], misses: ['Tools'] },
])('a header of the kind $type shows $shows', ({ shows, misses, ...props }) => {
  openScreen(<MainHeader {...props} />);

  for (const text of shows) expect(screen.getByText(text)).toBeTruthy();
  for (const text of misses) expect(screen.queryByText(text)).toBeNull();
  // These checks hold for every row: the support kind swaps the profile button for a back arrow,
  // and only the installations and support kinds can be searched.
  expect(!!screen.queryByTestId('profile')).toBe(props.type !== 'support');
  expect(!!screen.queryByTestId('arrow-left')).toBe(props.type === 'support');
  expect(!!screen.queryByLabelText('Search')).toBe(props.type === 'installations' || props.type === 'support');
});

test('each active filter has a chip that removes it', () => {
  const { store } = openScreen(<MainHeader type="installations" />);
  const filters = () => store.getState().installations.filters;
  // The store changes after the first render, so act is needed for the chips to appear before they
  // are read.
  act(() => {
    store.dispatch(
      installationsActions.setInstallationsFilters({
        supportRequest: true,
        isAssociated: false,
        connectionType: { id: 'local', text: 'Local' },
        automationNumber: '10-30',
      }),
    );
  });
  // Three chips for four filters: isAssociated is false and therefore gets none.
  expect(screen.getAllByLabelText(/^Close /).map((close) => close.props.accessibilityLabel)).toEqual([
    'Close Support requests',
    'Close Local',
    'Close 10-30',
  ]);

  // The buttons are collected before the first press, so removing one chip does not disturb the
  // loop.
  for (const close of screen.getAllByLabelText(/^Close /)) fireEvent.press(close);
  // toEqual ignores keys whose value is undefined, so connectionType may be left out of the
  // expected object.
  expect(filters()).toEqual({ supportRequest: false, isAssociated: false, automationNumber: '' });
  expect(screen.queryAllByLabelText(/^Close /)).toEqual([]);
});

// The empty text in the first row comes from pressing the clear button. In the second row the
// field still accepts text, but onSearch stays silent.
test.each([
  { label: 'reports every change', installations: sites('Gate'), heard: ['Ga', ''] },
  { label: 'reports nothing without installations to search', installations: undefined, heard: [] },
])('the search field $label', ({ installations, heard }) => {
  const onSearch = jest.fn();
  openScreen(<MainHeader type="installations" installations={installations} onSearch={onSearch} />);
  const field = screen.getByLabelText('Search');

  fireEvent.changeText(field, 'Ga');
  expect(field.props).toMatchObject({ value: 'Ga', autoCorrect: false });
  fireEvent.press(screen.getByTestId('close'));
  expect(field.props.value).toBe('');
  // Each call has one argument, so flattening the calls gives the plain list of reported texts.
  expect(onSearch.mock.calls.flat()).toEqual(heard);
});

test('the contacts open as a new screen each time, once for two quick presses; other screens are reused', () => {
  const { navigation } = openScreen(<MainHeader type="home" />);
  // Presses the button in the topmost screen's header.
  const press = (text: string) =>
    fireEvent.press(screen.getAllByText(text, { includeHiddenElements: true }).slice(-1)[0]);
  // Puts another copy of the tested screen on top, so that its header can be pressed again with
  // older screens still below.
  const showAgain = () => act(() => navigation.dispatch(StackActions.push('Tested')));
  const open = () => navigation.getRootState()?.routes.map(({ name }) => name);

  press('Transfer history');
  showAgain();
  press('Customer contacts');
  // The second press follows at once and must not open a second copy.
  press('Customer contacts');
  expect(open()).toEqual(['Tested', 'TransferRequestsHistory', 'Tested', 'UserProfileStack']);

  showAgain();
  press('Customer contacts');
  // The first three routes were checked above. A second UserProfileStack now lies on top, although
  // one is already in the stack.
  expect(open()?.slice(3)).toEqual(['UserProfileStack', 'Tested', 'UserProfileStack']);

  showAgain();
  press('Transfer history');
  // The history was already second in the stack, so the app returns to it and the five screens
  // above it are removed.
  expect(open()).toEqual(['Tested', 'TransferRequestsHistory']);
});
