import { ApolloClient, ApolloLink } from '@apollo/client';
import { SchemaLink } from '@apollo/client/link/schema';
import { LocalState } from '@apollo/client/local-state';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer, type NavigationState, type Router } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react';
import { Fragment, type ComponentType, type PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { delay, mergeMap, of, throwError } from 'rxjs';
import type { RouteName, Routes, ScreenProps } from '@/navigation/routes';
import { DropdownProvider } from '@/ui/forms/dropdown/DropdownProvider';
import { openBackend } from '../../../backend/testing/openBackend';
import { LocationProvider } from '../currentFarm';
import { cache } from '../graphql/cache';
import { ProfileProvider } from '../profile';

const Stack = createNativeStackNavigator();
const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

type Options = {
  /** Who is signed in: the part of his address before the "@". */
  person?: string;
  /** What the screen needs around it beside farm, profile and menus. */
  wrapper?: ComponentType<PropsWithChildren>;
};

/**
 * Shows a screen to somebody of the demo farm, on the backend's real schema and a store of its own. `line` makes the
 * way to the server slow or cuts it, and `went` tells where the screen went: route and parameters, or "back".
 */
export function openScreen<Name extends RouteName>(
  Screen: ComponentType<ScreenProps<Name>>,
  params?: Routes[Name],
  { person, wrapper: Wrapper = Fragment }: Options = {},
) {
  const { schema, context, store } = openBackend(person);
  const line = { delay: 0, isCut: false };
  const went: unknown[] = [];

  const wire = new ApolloLink((operation, forward) =>
    of(operation).pipe(
      delay(line.delay),
      mergeMap(() => (line.isCut ? throwError(() => new TypeError('Failed to fetch')) : forward(operation))),
    ),
  );
  void cache.reset();
  document.body.replaceChildren(); // alerts of the test before
  const link = ApolloLink.from([wire, new SchemaLink({ schema, context })]);
  const client = new ApolloClient({ cache, link, localState: new LocalState() });

  const noteMoves = <Action extends { type: string; payload?: object }>(router: Router<NavigationState, Action>) => ({
    getStateForAction(...[state, action, options]: Parameters<typeof router.getStateForAction>) {
      if (action.type === 'GO_BACK') went.push('back');
      const { name, params: given } = (action.payload ?? {}) as { name?: string; params?: object };
      if (name) went.push(given ? [name, given] : [name]);
      return name ? state : router.getStateForAction(state, action, options);
    },
  });

  const screen = render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <ApolloProvider client={client}>
        <LocationProvider>
          <ProfileProvider>
            <DropdownProvider>
              <Wrapper>
                <NavigationContainer>
                  <Stack.Navigator screenOptions={{ headerShown: false }} UNSTABLE_router={noteMoves as never}>
                    <Stack.Screen name="Opened" component={Screen as ComponentType} initialParams={params} />
                  </Stack.Navigator>
                </NavigationContainer>
              </Wrapper>
            </DropdownProvider>
          </ProfileProvider>
        </LocationProvider>
      </ApolloProvider>
    </SafeAreaProvider>,
  );
  return { ...screen, store, line, client, went };
}
