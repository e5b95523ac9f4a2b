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

/** Moves between screens, for components below one. A screen itself has `navigation` among its properties. */
export const useAppNavigation = () => useNavigation<AppNavigation>();
