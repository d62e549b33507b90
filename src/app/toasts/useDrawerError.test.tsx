/*
 * Runs the drawer hook against the real store and reads the settings state that it leaves behind.
 * The tests pin two promises to screens: the buttons are fixed at the first render, and
 * `closeDrawer` clears the state at once but resolves only later.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { DrawerTypes } from '../settings';
import { createStore } from '../store';
import { useDrawerError } from './useDrawerError';

describe('the error drawer', () => {
  const start = () => {
    const { store } = createStore();
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
    const hook = renderHook((name: string) => useDrawerError({ buttonOne: { name, callback: () => {} } }), {
      wrapper,
      initialProps: 'Retry',
    });
    // A function, because each check needs the state at that moment and not a copy from the start.
    return { ...hook, settings: () => store.getState().settings };
  };

  test('keeps the buttons of the first render', () => {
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
    // Stored first, so that the check for an undefined error proves that closing has cleared it.
    result.current.setError({ code: 66 });
    result.current.showDrawerWithCallbacks();

    const next = jest.fn();
    // Not awaited, since the promise settles only when the fake clock moves on below. The async
    // form of advancing also lets the `then` callback run.
    result.current.closeDrawer().then(next);
    expect(settings()).toMatchObject({ bottomDrawer: DrawerTypes.NO_SHOW, error: undefined });
    await act(() => jest.advanceTimersByTimeAsync(299));
    expect(next).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTimeAsync(1));
    expect(next).toHaveBeenCalledWith(true);
    jest.useRealTimers();
  });
});
