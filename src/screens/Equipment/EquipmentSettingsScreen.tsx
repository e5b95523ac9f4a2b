import { useRef, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useDeleteEquipment, useEquipment, useSiexEquipments } from '@/farm/equipment/data';
import { normalizeEquipment } from '@/farm/equipment/logic';
import { ReaEquipments } from '@/farm/equipment/ReaEquipments';
import { useIntl, type TextKey } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { EquipmentItem } from './EquipmentItem';

/** The farm's machines. A farm of the Spanish registry also sees which of its registered ones it can take over. */
export function EquipmentSettingsScreen({ navigation }: ScreenProps<'EquipmentSettings'>) {
  const { t } = useIntl();
  const { isManager, isSIEXLocation } = useUserData();
  const library = useEquipment();
  const register = useSiexEquipments();
  const machines = isManager ? library.data?.getEquipmentList : []; // nobody else is given them
  const refetch = () => Promise.allSettled([isManager && library.refetch(), isSIEXLocation && register.refetch()]);
  const pull = usePull(refetch);
  useKeepFresh(refetch, { atOnce: true }); // the wizard may have read them this morning

  const deleteEquipment = useDeleteEquipment();
  const { save, saving } = useSave();
  const [openId, setOpenId] = useState<string>();
  const scrollRef = useRef<ScrollView>(null);
  const movedId = useRef<string>(undefined);
  const toggle = (id: string) => {
    if (openId && openId !== id) movedId.current = id; // by the form above it, which closes
    setOpenId(id === openId ? undefined : id);
  };
  const showMoved = (id: string, y: number) => {
    if (movedId.current !== id) return;
    movedId.current = undefined;
    scrollRef.current?.scrollTo({ y, animated: false });
  };
  const change = (steps: () => Promise<unknown>, messageKey: TextKey) =>
    void save(steps, messageKey, () => setOpenId(undefined));

  const createButtonLabel = t('profile.equipment.createButtonLabel');
  const onDone = () => navigation.navigate('EquipmentSettings');
  const open = machines?.find(({ id }) => id === openId);
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        title={t('profile.equipment.title')}
        headerRight={
          <ActionButton
            greyBecause={open && `${t('labels.edit')}: ${open.name}`}
            onPress={() => navigation.navigate('SelectEquipmentType', { onDone })}
          >
            {createButtonLabel}
          </ActionButton>
        }
      />
      {machines ? (
        <ScrollView
          ref={scrollRef}
          contentContainerStyle={COLUMN}
          keyboardShouldPersistTaps="handled"
          refreshControl={<RefreshControl {...pull} />}
        >
          {machines.map((machine) => (
            <EquipmentItem
              key={machine.id}
              machine={normalizeEquipment(machine)}
              disabled={saving}
              editing={machine.id === openId}
              toggleEditing={() => toggle(machine.id)}
              onLayout={({ nativeEvent }) => showMoved(machine.id, nativeEvent.layout.y)}
              onSave={(steps) => change(steps, 'errors.updateEquipment.message')}
              onDelete={(id) => change(() => deleteEquipment(id), 'errors.deleteEquipment.message')}
            />
          ))}
          {machines.length === 0 && !isSIEXLocation && (
            <NoData style={styles.empty}>{t('profile.equipment.emptyText', { buttonLabel: createButtonLabel })}</NoData>
          )}
          {isSIEXLocation && (
            <ReaEquipments
              {...register}
              machines={register.data?.getSiexEquipments}
              onPress={(reaEquipment) => navigation.navigate('SelectEquipmentType', { reaEquipment, onDone })}
            />
          )}
        </ScrollView>
      ) : (
        <ScreenLoader title={t('profile.equipment.loadingText')} error={library.error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 24 } });
