import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import { LogBox, StatusBar } from 'react-native';
import { FarmOfScreen } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { DropdownProvider } from '@/ui/forms/dropdown/DropdownProvider';
import { HeaderBannerContext, HeaderHintContext } from '@/ui/headers/banner';
import type { BaseHeaderProps } from '@/ui/headers/BaseHeader';
import { LocationHeaderContext } from '@/ui/headers/LocationHeader';
import { useReadAhead } from '@/ui/lazyPiece';
import { useWaitingRoutes } from '@/ui/savingScreen';
import { COLOR_WHITE } from '@/ui/theme';
import { goBackToOpenRoute } from './goBackToOpenRoute';
import { lazyScreen } from './lazyScreen';
import { getScreenOptions } from './presentations';
import { useRootEffects } from './effects';
import { FarmHeader } from './farmHeader/FarmHeader';
import { FarmSwitcher } from './farmSwitcher/FarmSwitcher';
import { LastKnown } from './LastKnown';
import type { RouteName, Routes } from './routes';
import { useRunningJobBanner } from './runningJob/JobRunningInfo';
import { ScreenFailure } from './ScreenFailure';
import { FrontFirst, ScreenFrame } from './ScreenFrame';
import { screens } from './screens';
import { TabNavigator } from './tabs/TabNavigator';

// Parameters carry callbacks. Nothing stores the navigation state, so they do no harm.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const Stack = createNativeStackNavigator<Routes>();

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: COLOR_WHITE } };

const routes = (Object.keys(screens) as (keyof typeof screens)[]).map((name) => {
  const load = screens[name] as () => Promise<ComponentType<any>>;
  return { name, component: lazyScreen(load), options: getScreenOptions(name) };
});

const lastKnown = <LastKnown />;

const renderFarmHeader = (props: BaseHeaderProps) => <FarmHeader {...props} />;

type RootNavigatorProps = {
  initialRouteName: RouteName;
  /** What goes on beside the screens, and may open one */
  children?: ReactNode;
};

/** Every screen of the signed-in app. */
export function RootNavigator({ initialRouteName, children }: RootNavigatorProps) {
  const { t } = useIntl();
  const effects = useRootEffects();
  useReadAhead();
  const waitingRoutes = useWaitingRoutes();
  return (
    <NavigationContainer
      {...effects}
      theme={theme}
      documentTitle={{ formatter: (options) => options?.title ?? t('labels.appName') }}
      navigationInChildEnabled
    >
      <StatusBar barStyle="dark-content" />
      <FarmSwitcher />
      {children}
      <HeaderBannerContext value={useRunningJobBanner()}>
        <HeaderHintContext value={lastKnown}>
          <LocationHeaderContext value={renderFarmHeader}>
            <Stack.Navigator
              initialRouteName={initialRouteName}
              screenOptions={({ route }) => ({
                headerShown: false,
                gestureEnabled: !waitingRoutes.includes(route.key),
                // From the edge alone: elsewhere a finger that goes right drags a map, a slider or the cursor of a chart.
                fullScreenGestureEnabled: false,
              })}
              screenLayout={({ route, children }) => (
                <ScreenFrame>
                  <DropdownProvider>
                    <ScreenFailure>
                      {route.name === 'Main' ? (
                        children
                      ) : (
                        <FrontFirst>
                          <FarmOfScreen>{children}</FarmOfScreen>
                        </FrontFirst>
                      )}
                    </ScreenFailure>
                  </DropdownProvider>
                </ScreenFrame>
              )}
              UNSTABLE_router={goBackToOpenRoute}
            >
              <Stack.Screen name="Main" component={TabNavigator} />
              {routes.map((route) => (
                <Stack.Screen key={route.name} {...route} />
              ))}
            </Stack.Navigator>
          </LocationHeaderContext>
        </HeaderHintContext>
      </HeaderBannerContext>
    </NavigationContainer>
  );
}
