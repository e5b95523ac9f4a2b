import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { IntlProvider } from '@/i18n';
import { AppHeader } from './AppHeader';
import { HeaderBannerContext, useBaseHeaderHeight } from './banner';

const Stack = createNativeStackNavigator<Record<'First' | 'Second', undefined>>();

/** Opens a screen with this header over another one. */
function openScreen(header: ReactNode, hiddenOn: string[] = []) {
  const Height = () => <Text>{useBaseHeaderHeight()} high</Text>;
  const Second = () => (
    <>
      {header}
      <Height />
    </>
  );
  const routes = [{ name: 'First' }, { name: 'Second' }];
  render(
    <IntlProvider>
      <HeaderBannerContext value={{ element: <Text>A job is running</Text>, height: 34, hiddenOn }}>
        <NavigationContainer initialState={{ index: 1, routes }}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="First">{() => <Text>First screen</Text>}</Stack.Screen>
            <Stack.Screen name="Second" component={Second} />
          </Stack.Navigator>
        </NavigationContainer>
      </HeaderBannerContext>
    </IntlProvider>,
  );
}

test('the arrow goes back, whatever a modal screen would do', async () => {
  const backHandler = vi.fn();
  openScreen(<AppHeader title="Second screen" backHandler={backHandler} />);
  screen.getByRole('button', { name: 'Back' }).click();
  await vi.waitFor(() => expect(screen.queryByText('Second screen')).toBeNull());
  expect(backHandler).not.toHaveBeenCalled();
});

test('the cross of a modal screen asks its handler, and goes back without one', async () => {
  const backHandler = vi.fn();
  openScreen(
    <>
      <AppHeader modal title="With a handler" backHandler={backHandler} />
      <AppHeader modal title="Without" />
    </>,
  );
  const [asking, closing] = screen.getAllByRole('button', { name: 'Close' });
  asking.click();
  expect(backHandler).toHaveBeenCalledOnce();
  closing.click();
  await vi.waitFor(() => expect(screen.queryByText('Without')).toBeNull());
});

test.each([
  ['is counted where it is drawn', [], 1, '90 high'],
  ['takes no room on the screen that it leads to', ['Second'], 0, '56 high'],
])('the banner %s', (_, hiddenOn, banners, height) => {
  openScreen(<AppHeader title="Second screen" />, hiddenOn);
  expect(screen.queryAllByText('A job is running')).toHaveLength(banners);
  expect(screen.getByText(height)).toBeTruthy();
});
