import { useNavigation } from '@react-navigation/native';
import type { AppNavigation } from '@/navigation/routes';

/** Moves between screens, for components below one. A screen itself has `navigation` among its properties. */
export const useAppNavigation = () => useNavigation<AppNavigation>();
