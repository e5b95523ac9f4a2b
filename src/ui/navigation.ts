import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useNavigation, type CompositeScreenProps } from '@react-navigation/native';
import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack';

/** Every screen and tab by its name, with its parameters. `src/navigation/routes.ts` fills the list. */
export type Routes = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };

export type RouteName = keyof Routes;

/** What a screen gets from the navigator. */
export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<Routes, Name>;

/** The screens of the tabs get the tab's handle; it moves the whole app all the same. */
export type TabScreenProps<Name extends RouteName> = CompositeScreenProps<
  BottomTabScreenProps<Routes, Name>,
  ScreenProps<'Main'>
>;

export type AppNavigation = NativeStackNavigationProp<Routes>;

/**
 * Closes the steps of a form, for one that the app has opened again after it was closed: whoever had opened it, and would
 * close it, is gone.
 */
export function closeSteps(navigation: AppNavigation, steps: readonly RouteName[]): void {
  const { routes } = navigation.getState();
  navigation.pop(routes.length - routes.findIndex(({ name }) => steps.includes(name)));
}

/** Moves between screens, for components below one. A screen itself has `navigation` among its properties. */
export const useAppNavigation = () => useNavigation<AppNavigation>();
