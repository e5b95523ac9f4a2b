import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';
import { expect, test, vi } from 'vitest';
import { readAgainInFront, useKeepFresh } from './useKeepFresh';

test('a screen reads again when it or the app comes back to the front, and only then', async () => {
  const read = vi.fn(async (_name: string) => undefined);
  const makeScreen = (name: string) =>
    function Screen() {
      useKeepFresh(() => read(name));
      return null;
    };
  let appComesBack = (_state: string) => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation(((_: string, receive: typeof appComesBack) => {
    const earlier = appComesBack;
    appComesBack = (state) => [earlier, receive].forEach((tell) => tell(state));
    return { remove: () => undefined };
  }) as never);
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="List" component={makeScreen('list')} />
        <Stack.Screen name="Details" component={makeScreen('details')} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const getRead = (step: () => void) => {
    read.mockClear();
    act(step);
    return read.mock.calls.flat();
  };
  expect(getRead(() => undefined)).toEqual([]);
  expect(getRead(() => navigation.dispatch(StackActions.push('Details')))).toEqual([]);
  expect(getRead(() => appComesBack('active'))).toEqual(['details']);
  expect(getRead(readAgainInFront)).toEqual(['details']);
  expect(getRead(() => navigation.goBack())).toEqual(['list']);
  expect(getRead(() => appComesBack('background'))).toEqual([]);
});

test('a screen that people go on looking at reads again by itself', () => {
  vi.useFakeTimers();
  const read = vi.fn(async () => undefined);
  const { unmount } = renderHook(() => useKeepFresh(read, { everyMs: 1000 }));
  vi.advanceTimersByTime(2500);
  const state = vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  vi.advanceTimersByTime(2500);
  state.mockRestore();
  unmount();
  vi.advanceTimersByTime(2500);
  vi.useRealTimers();
  expect(read).toHaveBeenCalledTimes(2);
});
