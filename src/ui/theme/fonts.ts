import { useFonts } from 'expo-font';

export const FONT_MAIN_REGULAR = 'Lato-Regular';
export const FONT_MAIN_BOLD = 'Lato-Bold';

/** True once texts can be drawn. A font that fails to load must not keep anyone out: the device's own steps in. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts({
    [FONT_MAIN_REGULAR]: require('../../../assets/fonts/regular.ttf'),
    [FONT_MAIN_BOLD]: require('../../../assets/fonts/bold.ttf'),
  });
  return loaded || error !== null;
}
