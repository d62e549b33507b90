/*
 * Renders the header with different props and checks which texts appear and which do not. A table
 * covers title, subtitle and details, and a separate test drives the search field through typing
 * and clearing. Both go through `show`, which supplies a default installation.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { i18n } from '../../i18n/i18n';
import { InstallationHeader, type InstallationHeaderProps } from './InstallationHeader';

/**
 * Given as initial metrics because the provider renders its children only once it knows the
 * insets, and no native side reports them in a test.
 */
const PHONE = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
const installation = { id: 1, name: 'Home', description: 'By the lake' };

beforeAll(() => i18n.changeLanguage('en'));

/**
 * The props come after the default installation, so a case can replace it.
 */
const show = (props: InstallationHeaderProps) =>
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <InstallationHeader installation={installation} {...props} />
    </SafeAreaProvider>,
  );

/**
 * The two zeros differ on purpose: the manoeuvres must appear as "0", whereas the address must
 * vanish like the empty type.
 */
const automationDetails = { totalManeuvers: 0, fwVersion: '1.9', bvqAddress: 0, productName: 'Gate', type: '' };

// Each row holds the case's name, the props, the texts that must be shown and those that must be
// missing.
test.each<[string, InstallationHeaderProps, string[], string[]]>([
  ['the name and kind of a connected installation', {}, ['Home', 'Connected installation'], []],
  ['the name and kind of a local installation', { isLocal: true, title: '' }, ['Home', 'Local installation'], []],
  [
    'the given title, and no line for an empty description',
    { title: 'Gate', description: '' },
    ['Gate'],
    ['Home', 'Connected installation'],
  ],
  [
    'the details of an automation that are not empty',
    { automationDetails, subDescription: 'Details' },
    ['0', '1.9', 'Gate'],
    ['BVQ address', 'Product type'],
  ],
  [
    'the details of a virtual automation without its manoeuvres',
    { automationDetails, subDescription: 'Details', isVirtualDevice: true },
    ['1.9'],
    ['0'],
  ],
  ['the description of the installation if the details have no label', { automationDetails }, ['By the lake'], ['1.9']],
  [
    'no details for board users',
    { automationDetails, subDescription: 'Details', type: 'transmitter' },
    [],
    ['Details', '1.9'],
  ],
])('the header shows %s', (_label, props, shown, missing) => {
  show(props);
  // The details are mounted only after a press on their label; in cases without details there is
  // nothing to press.
  const toggle = screen.queryByText(props.subDescription ?? 'Installation description');
  if (toggle) fireEvent.press(toggle);
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
  for (const text of missing) expect(screen.queryByText(text)).toBeNull();
});

test('the search finds transmitters by a part of their name, and clearing it lists all', () => {
  const transmitters = [{ name: 'abc' }, { name: 'Cab' }, { name: null }];
  const onSearch = jest.fn();
  show({ transmitters, onSearch });

  // "AB" matches "abc" and "Cab" regardless of case, and the entry without a name drops out.
  fireEvent.changeText(screen.getByLabelText('Search'), 'AB');
  expect(onSearch).toHaveBeenLastCalledWith(transmitters.slice(0, 2));
  fireEvent.press(screen.getByTestId('close'));
  // An empty search gives back the whole list, including the nameless entry.
  expect(onSearch).toHaveBeenLastCalledWith(transmitters);
});
