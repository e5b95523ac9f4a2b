import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { InventoryMovementTypeEnum } from '@/core/schema/enums';
import { isEntered, useInventoryMovementStore } from '@/farm/stock/movement';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import { CenterView, COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_MAIN, COLOR_MAIN_12 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { INVENTORY_MOVEMENT_CREATION_LIST } from './movementTypes';

/** The first step of every entry in the inventory: did something come in, go to waste, or was it counted? */
export function SelectInventoryMovementTypeScreen({ navigation }: ScreenProps<'SelectInventoryMovementType'>) {
  const { t } = useIntl();
  useEffect(() => useInventoryMovementStore.getState().resetStore(), []);
  useTouchedGuard(useInventoryMovementStore(isEntered));
  const choose = (movementType: InventoryMovementTypeEnum) => {
    useInventoryMovementStore.getState().chooseType(movementType);
    navigation.navigate('SelectProductForInventory');
  };
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('productInventory.movement')} />
      <ScrollView contentContainerStyle={[COLUMN, styles.grid]}>
        {INVENTORY_MOVEMENT_CREATION_LIST.map(({ type, name, Icon }) => (
          <View key={type} style={styles.cell}>
            <Touchable onPress={() => choose(type)} style={styles.tile}>
              <CenterView style={styles.icon}>
                <Icon color={COLOR_MAIN} />
              </CenterView>
              <AppText weight="bold" style={styles.name}>
                {t(name)}
              </AppText>
            </Touchable>
          </View>
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 10 },
  cell: { width: '50%', padding: 6 },
  tile: {
    minHeight: 104,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  icon: { width: 40, height: 40, borderRadius: 20, backgroundColor: COLOR_MAIN_12 },
  name: { fontSize: 16, textAlign: 'center' },
});
