import type { NavigationContainerRef } from '@react-navigation/native';
import type { Routes } from './routes';

/** Phones hand their back button and gesture to the navigator by themselves. */
export const useSystemBack = (_container: NavigationContainerRef<Routes>) => ({ followState: () => {} });
