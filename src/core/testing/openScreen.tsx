import { NavigationContainer, type NavigationState, type Router } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react';
import { Fragment, type ComponentType, type PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { RouteName, Routes, ScreenProps } from '@/ui/navigation';
import { ToastLayer } from '@/ui/feedback/ToastLayer';
import { DropdownProvider } from '@/ui/forms/dropdown/DropdownProvider';
import { AutocompletableFieldProvider } from '@/ui/forms/suggestions/AutocompletableFieldProvider';
import { PrePromptProvider } from '../prompts';
import { openFarm } from './openFarm';

const Stack = createNativeStackNavigator();
const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

type Options = {
  /** Who looks at it; see `openFarm`. */
  person?: string;
  /** What the screen needs around it beside farm, profile, menus and permission prompts */
  wrapper?: ComponentType<PropsWithChildren>;
};

/**
 * Shows a screen to somebody of the demo farm. `store` is what the server holds, `line` the way there, and `went` tells
 * where the screen went: route and parameters, or "back".
 */
export function openScreen<Name extends RouteName>(
  Screen: ComponentType<ScreenProps<Name>>,
  params?: Routes[Name],
  { person, wrapper: Wrapper = Fragment }: Options = {},
) {
  const { Providers, ...farm } = openFarm(person);
  const went: unknown[] = [];
  const noteMoves = <Action extends { type: string; payload?: object }>(router: Router<NavigationState, Action>) => ({
    getStateForAction(...[state, action, options]: Parameters<typeof router.getStateForAction>) {
      if (action.type === 'GO_BACK') went.push('back');
      type Target = { name?: string; params?: object; routes?: readonly Target[] };
      const target: Target = action.payload ?? {};
      const targets = (target.routes ?? [target]).filter(({ name }) => name); // a reset names several
      for (const { name, params: given } of targets) went.push(given ? [name, given] : [name]);
      return targets.length > 0 ? state : router.getStateForAction(state, action, options);
    },
  });
  const screen = render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <Providers>
        <DropdownProvider>
          <AutocompletableFieldProvider>
            <PrePromptProvider>
              <Wrapper>
                <NavigationContainer>
                  <Stack.Navigator screenOptions={{ headerShown: false }} UNSTABLE_router={noteMoves as never}>
                    <Stack.Screen name="Opened" component={Screen as ComponentType} initialParams={params} />
                  </Stack.Navigator>
                </NavigationContainer>
                <ToastLayer />
              </Wrapper>
            </PrePromptProvider>
          </AutocompletableFieldProvider>
        </DropdownProvider>
      </Providers>
    </SafeAreaProvider>,
  );
  return { ...screen, ...farm, went };
}
