import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocationsContext } from '@/core/currentFarm';
import { useHasLocationFields } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { COLUMN } from '@/ui/layout';
import { lazyPiece } from '@/ui/lazyPiece';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { CreateItemModal } from '../createMenu/CreateItemModal';
import { lazyTab } from '../lazyScreen';
import { ScreenFrame } from '../ScreenFrame';
import type { ScreenProps } from '@/ui/navigation';
import type { TabName, TabRoutes } from '../routes';
import { tabScreens } from '../screens';
import { CreateItemButton } from './CreateItemButton';
import { useTabBarHeight } from './sizes';
import { TabBar } from './TabBar';
import { getTabs } from './tabs';

const TABS = createBottomTabNavigator<TabRoutes>();

/** Every tab has it; none of them waits for it. */
const GuideButton = lazyPiece(async () => (await import('@/farm/setup/guide/GuideButton')).GuideButton);
/** Above the tab bar, clear of the create button */
const GUIDE_GAP = 36;

/** A tab's screen starts anew with another farm: its filters and its place in a list belong to the old one. */
const forEachFarm = (Screen: ComponentType<any>) => (props: object) => (
  <Screen key={useLocationsContext()?.userLocation?.id} {...props} />
);

const screens = Object.fromEntries(
  Object.entries(tabScreens).map(([name, load]) => [name, forEachFarm(lazyTab(load))]),
) as Record<TabName, ComponentType>;

/** The tabs of the member's work on the current farm, and the button that adds something to it. */
export function TabNavigator({ navigation }: ScreenProps<'Main'>) {
  const { t } = useIntl();
  const farms = useLocationsContext();
  const farm = farms?.userLocation;
  const { hasLocationFields } = useHasLocationFields();
  const menu = useModalControls();
  const { bottom } = useSafeAreaInsets();
  const barHeight = useTabBarHeight();
  // The user's first farm was created, and the list of farms could not be read since.
  if (!farm) return <ScreenLoader error onRetry={farms?.refetchUserLocations} />;

  // The first thing a farm needs is a field.
  const create = () =>
    hasLocationFields
      ? menu.open()
      : navigation.navigate('DrawField', {
          mapRegion: null,
          onDone: () => navigation.navigate('Main', { screen: 'Fields' }),
        });
  const tabs = getTabs(farm);
  return (
    <View style={{ flex: 1 }}>
      <TABS.Navigator
        screenOptions={{ headerShown: false }}
        screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
        tabBar={(props) => <TabBar {...props} hasFields={hasLocationFields} />}
      >
        {[...tabs.bar, ...tabs.menu].map(({ name, label }) => (
          <TABS.Screen key={name} name={name} component={screens[name]} options={{ title: t(label) }} />
        ))}
      </TABS.Navigator>
      <GuideButton style={[COLUMN, styles.guide, { bottom: bottom + barHeight + GUIDE_GAP }]} />
      <CreateItemButton accessibilityLabel={t('createModal.sectionLabel')} onPress={create} />
      <CreateItemModal visible={menu.visible} onRequestClose={menu.close} />
    </View>
  );
}

const styles = StyleSheet.create({ guide: { position: 'absolute' } });
