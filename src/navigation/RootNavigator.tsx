import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { LogBox, StatusBar } from 'react-native';
import type { BaseHeaderProps } from '@/ui/headers/BaseHeader';
import { LocationHeaderContext } from '@/ui/headers/LocationHeader';
import { COLOR_WHITE } from '@/ui/theme';
import { goBackToOpenRoute } from './goBackToOpenRoute';
import { lazyScreen } from './lazyScreen';
import { NotBuiltScreen } from './NotBuiltScreen';
import { getScreenOptions } from './presentations';
import { useRootEffects } from './effects';
import { FarmHeader } from './farmHeader/FarmHeader';
import { LocationSwitcherBottomSheet } from './farmSwitcher/LocationSwitcherBottomSheet';
import type { RouteName, Routes } from './routes';
import { screens } from './screens';
import { TabNavigator } from './tabs/TabNavigator';

// Parameters carry callbacks. Nothing stores the navigation state, so they do no harm.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const Stack = createNativeStackNavigator<Routes>();

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: COLOR_WHITE } };

const routes = (Object.keys(screens) as (keyof typeof screens)[]).map((name) => {
  const load = screens[name] as (() => Promise<ComponentType<any>>) | null;
  const { Screen, prepare } = load ? lazyScreen(load) : { Screen: NotBuiltScreen, prepare: undefined };
  return { name, Screen: Screen as ComponentType, prepare, options: getScreenOptions(name) };
});

const renderFarmHeader = (props: BaseHeaderProps) => <FarmHeader {...props} />;

/** Every screen of the signed-in app. */
export function RootNavigator({ initialRouteName }: { initialRouteName: RouteName }) {
  const effects = useRootEffects();
  return (
    <NavigationContainer {...effects} theme={theme} navigationInChildEnabled>
      <StatusBar barStyle="dark-content" />
      <LocationSwitcherBottomSheet />
      <LocationHeaderContext value={renderFarmHeader}>
        <Stack.Navigator
          initialRouteName={initialRouteName}
          screenOptions={{ headerShown: false }}
          UNSTABLE_router={goBackToOpenRoute}
        >
          <Stack.Screen name="Main" component={TabNavigator} />
          {routes.map(({ name, Screen, options }) => (
            <Stack.Screen key={name} name={name} component={Screen} options={options} />
          ))}
        </Stack.Navigator>
      </LocationHeaderContext>
    </NavigationContainer>
  );
}
