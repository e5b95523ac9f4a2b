import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { firstLetterToUpperCase } from '@/lib/text';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { ToolIcon } from '@/ui/icons';
import { CenterView, SafeScreenContainer } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_MAIN, COLOR_MAIN_8 } from '@/ui/theme';

/** "LocationSettingsModal" reads "Farm settings": people know a location as a farm. */
export const nameInWords = (routeName: string): string =>
  firstLetterToUpperCase(
    routeName
      .replace(/(Screen|Modal|New)$/, '')
      .replaceAll(/([a-z])([A-Z])/g, '$1 $2')
      .toLowerCase()
      .replace(/(multi )?\blocation\b/, (words, multi) => (multi ? words : 'farm')),
  );

function NotBuilt({ name }: { name: string }) {
  return (
    <CenterView style={styles.body}>
      <CenterView style={styles.picture}>
        <ToolIcon width={36} height={36} color={COLOR_MAIN} />
      </CenterView>
      <AppText weight="bold" style={styles.title}>
        {name}
      </AppText>
      <AppText style={styles.text}>This part of the app is still being built.</AppText>
    </CenterView>
  );
}

/** Stands in for a screen that this version doesn't have: says so, and leads back. */
export function NotBuiltScreen({ route }: { route: { name: string } }) {
  const canGoBack = useNavigation().canGoBack();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader headerLeft={canGoBack ? undefined : <></>} />
      <NotBuilt name={nameInWords(route.name)} />
    </SafeScreenContainer>
  );
}

export const NotBuiltTab = ({ route }: { route: { name: string } }) => (
  <SafeScreenContainer top={false} bottom={false}>
    <LocationHeader />
    <NotBuilt name={nameInWords(route.name)} />
  </SafeScreenContainer>
);

const styles = StyleSheet.create({
  body: { flex: 1, padding: 24 },
  picture: { width: 88, height: 88, marginBottom: 24, borderRadius: 44, backgroundColor: COLOR_MAIN_8 },
  title: { fontSize: 20, textAlign: 'center' },
  text: { marginTop: 8, marginBottom: 56, fontSize: 16, textAlign: 'center', color: COLOR_BLACK_60 },
});
