/*
 * Checks when the frames of the result pages show their links and help, and how the error drawer
 * keeps its buttons and times its closing. The page tests render one frame with a few properties
 * changed and look at what is on the screen. The drawer tests run the hook against a real store
 * and read the settings from it.
 */
import { act, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { DrawerTypes } from '../settings';
import { createStore } from '../store';
import { openScreen } from '../testing/openScreen';
import { ResultError, type ResultErrorProps } from './ResultError';
import { ResultSuccess, type ResultSuccessProps } from './ResultSuccess';
import { useDrawerError } from './useDrawerError';

const nothing = () => {};
const PAGE = { title: 'Title', subtitle: 'Subtitle', textButton: 'Button', onPress: nothing };

// The link needs a text, and `hasBottomLink` can only hide it: `true` without a text shows
// nothing.
test.each<{ props: Partial<ResultSuccessProps>; shown: boolean }>([
  { props: { textLink: 'Link' }, shown: true },
  { props: { textLink: 'Link', hasBottomLink: false }, shown: false },
  { props: { hasBottomLink: true }, shown: false },
])('a success page with $props shows its link: $shown', ({ props, shown }) => {
  openScreen(<ResultSuccess {...PAGE} {...props} />);
  expect(screen.queryAllByRole('link')).toHaveLength(shown ? 1 : 0);
});

// The help is on unless `helper` is false, so the other rows turn it off. Unlike on a success
// page, a text alone shows no link here; it needs the handler in `hasBottomLink` too.
test.each<{ props: Partial<ResultErrorProps>; shows: string[] }>([
  { props: {}, shows: ['Need help?', 'Contact support'] },
  { props: { helper: false, textLink: 'Link' }, shows: [] },
  { props: { helper: false, textLink: 'Link', hasBottomLink: nothing }, shows: ['Link'] },
  { props: { helper: false, footerText: 'Problems?' }, shows: ['Problems?'] },
  { props: { helper: false, onPressBack: nothing }, shows: ['close'] },
])('an error page with $props shows $shows', ({ props, shows }) => {
  openScreen(<ResultError {...PAGE} {...props} />);
  // The filter keeps the order of this array, so `shows` must list its texts in the same order,
  // with `close` last.
  const shown = ['Need help?', 'Contact support', 'Link', 'Problems?'].filter((text) => screen.queryByText(text));
  if (screen.queryByTestId('close')) shown.push('close');
  expect(shown).toEqual(shows);
});

describe('the error drawer', () => {
  const start = () => {
    const { store } = createStore();
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
    const hook = renderHook((name: string) => useDrawerError({ buttonOne: { name, callback: nothing } }), {
      wrapper,
      initialProps: 'Retry',
    });
    return { ...hook, settings: () => store.getState().settings };
  };

  test('keeps the buttons of the first display', () => {
    const { result, rerender, settings } = start();
    rerender('Another');
    result.current.showDrawerWithCallbacks();
    expect(settings()).toMatchObject({
      bottomDrawer: DrawerTypes.GENERIC_ERROR,
      errorDrawer: { buttonOne: { name: 'Retry' } },
    });
  });

  test('closes at once and lets the next screen wait for 300 ms', async () => {
    jest.useFakeTimers();
    const { result, settings } = start();
    // An error must be there first, or its absence after closing would prove nothing.
    result.current.setError({ code: 66 });
    result.current.showDrawerWithCallbacks();

    const next = jest.fn();
    result.current.closeDrawer().then(next);
    expect(settings()).toMatchObject({ bottomDrawer: DrawerTypes.NO_SHOW, error: undefined });
    // 299 ms and then 1 ms pin the wait to exactly 300 ms. The asynchronous timers also let the
    // promise's callback run.
    await act(() => jest.advanceTimersByTimeAsync(299));
    expect(next).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTimeAsync(1));
    expect(next).toHaveBeenCalledWith(true);
    jest.useRealTimers();
  });
});
