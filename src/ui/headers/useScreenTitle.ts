import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

/** The browser's tab, and the list that its back button shows, have the name that people read on the screen. */
export function useScreenTitle(title: string | undefined): void {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (title) navigation?.setOptions({ title });
  }, [navigation, title]);
}
