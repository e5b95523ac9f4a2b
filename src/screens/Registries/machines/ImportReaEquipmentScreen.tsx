import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { useSiexEquipments } from '@/farm/equipment/data';
import { ReaEquipments } from '@/farm/equipment/ReaEquipments';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { usePull } from '@/ui/feedback/usePull';
import { FormScreen } from '@/ui/FormScreen';
import { ActionButton } from '@/ui/headers/buttons';
import { COLUMN } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';

/** The machines that the register knows of a farm that was just taken over. Each becomes a sprayer of the farm. */
export function ImportReaEquipmentScreen({ navigation }: ScreenProps<'ImportReaEquipment'>) {
  const { t } = useIntl();
  const register = useSiexEquipments();
  useKeepFresh(register.refetch);
  const machines = register.data?.getSiexEquipments;
  const pull = usePull(register.refetch);

  const openFarm = () => navigation.navigate('Main');
  const setUp = (registrationNumber: string) =>
    navigation.navigate('CreateEquipment', {
      equipmentType: EquipmentTypeEnum.SprayTank,
      registrationNumber,
      title: t('profile.equipment.createEquipmentScreen.configureEquipment'),
      description: t('profile.equipment.createEquipmentScreen.description'),
      onSiexCreated: () => navigation.navigate('ImportReaEquipment'),
    });
  return (
    <FormScreen
      title={t('spain.importReaEquipment.title')}
      headerRight={<ActionButton onPress={openFarm}>{t('labels.skip')}</ActionButton>}
      action={{
        label: t('labels.save'),
        onPress: openFarm,
        missing: [!machines?.some(({ isImported }) => isImported) && t('profile.equipment.title')],
      }}
      actionAtFoot
      hasOwnScroll
    >
      <ScrollView contentContainerStyle={COLUMN} refreshControl={<RefreshControl {...pull} />}>
        <AppText style={styles.subtitle}>{t('spain.importReaEquipment.subtitle')}</AppText>
        <ReaEquipments
          {...register}
          machines={machines}
          onPress={({ registrationNumber }) => setUp(registrationNumber)}
        />
      </ScrollView>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ subtitle: { padding: 16, fontSize: 16, lineHeight: 24 } });
