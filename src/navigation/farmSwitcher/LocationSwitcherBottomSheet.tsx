import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFarmCreated, useLocationsContext, useLocationSwitcherStore } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { authCastillaLeonStore } from '@/farm/registries/token';
import { useIntl } from '@/i18n';
import { device } from '@/platform/device';
import { AppText } from '@/ui/AppText';
import { BottomSheetModal, SheetFlatList } from '@/ui/overlays/BottomSheetModal';
import { AddIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_4, COLOR_MAIN, COLOR_ORANGE_12 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { useAppNavigation } from '@/ui/navigation';
import { LocationItem } from './LocationItem';
import { listFarms } from './listFarms';

const SNAP_POINTS = ['45%', '80%'];
/** In the window of a phone held sideways, 45% show one farm. */
const LOW_SNAP_POINTS = ['65%', '80%'];
const LOW_WINDOW = 480;
/** The part of the window between the two stops: so much of the list, which is as high as the full sheet, lies below it. */
const HIDDEN = 0.35;
const LOW_HIDDEN = 0.15;

/** The user's farms, to switch between them or to add one. Opens over any screen. */
export function LocationSwitcherBottomSheet({ isOpen }: { isOpen: boolean }) {
  const close = useLocationSwitcherStore((store) => store.onLocationSwitcherClose);
  const { height } = useWindowDimensions();
  const isLow = height < LOW_WINDOW;
  const [stop, setStop] = useState(0);
  const hiddenPart = isLow ? LOW_HIDDEN : HIDDEN;
  return (
    <BottomSheetModal
      isOpen={isOpen}
      onClose={close}
      snapPoints={isLow ? LOW_SNAP_POINTS : SNAP_POINTS}
      onChange={setStop}
    >
      <Farms hiddenHeight={stop > 0 ? 0 : height * hiddenPart} />
    </BottomSheetModal>
  );
}

function Farms({ hiddenHeight }: { hiddenHeight: number }) {
  const { bottom } = useSafeAreaInsets();
  const farms = useLocationsContext();
  const { id: userId } = useProfile();
  const close = useLocationSwitcherStore((store) => store.onLocationSwitcherClose);
  const choose = (farmId: string) => {
    authCastillaLeonStore.getState().resetStore(); // a login of the other farm
    void farms?.setCurrentLocationId(farmId);
    close();
  };
  return (
    <>
      <LocationSwitcherHeader />
      <Divider style={styles.divider} />
      <SheetFlatList
        data={listFarms(farms?.userLocations, userId)}
        keyExtractor={(farm) => farm.id}
        ItemSeparatorComponent={() => <Divider style={styles.divider} />}
        contentContainerStyle={{ paddingBottom: bottom + hiddenHeight }}
        renderItem={({ item }) => (
          <LocationItem
            data={item}
            subtitle={item.subtitle}
            isActive={item.id === farms?.userLocation?.id}
            onPress={() => choose(item.id)}
          />
        )}
      />
    </>
  );
}

function LocationSwitcherHeader() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const onCreated = useFarmCreated();
  const close = useLocationSwitcherStore((store) => store.onLocationSwitcherClose);
  const addFarm = () => {
    close();
    requestAnimationFrame(() => {
      const country = device.getCountry();
      if (country === 'ES') navigation.navigate('CreateLocationSpain', { backButton: true });
      else if (country === 'CH') navigation.navigate('CreateLocationSwitzerland', { backButton: true });
      else navigation.navigate('CreateLocation', { onCreated });
    });
  };
  return (
    <View style={styles.header}>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t('location.locationPicker.title')}
      </AppText>
      <Touchable
        onPress={addFarm}
        hitSlop={hitSlop(16)}
        underlayColor={COLOR_ORANGE_12}
        accessibilityLabel={t('location.createLocation.title')}
        style={styles.add}
      >
        <AddIcon width={13} height={13} color={COLOR_MAIN} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 64,
    paddingHorizontal: 24,
  },
  title: { fontSize: 24, lineHeight: 32 },
  add: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: COLOR_BLACK_12,
  },
  divider: { backgroundColor: COLOR_BLACK_4 },
});
