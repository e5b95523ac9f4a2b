import { useFonts } from 'expo-font';
import bold from '../../../assets/fonts/bold.ttf';
import regular from '../../../assets/fonts/regular.ttf';
import { FONT_MAIN_BOLD, FONT_MAIN_REGULAR } from './fonts';

/** True once texts can be drawn. A font that fails to load must not keep anyone out: the device's own steps in. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts({ [FONT_MAIN_REGULAR]: regular, [FONT_MAIN_BOLD]: bold });
  return loaded || error !== null;
}
