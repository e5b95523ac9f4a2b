import { ScrollView, StyleSheet } from 'react-native';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { CommonBaseItem } from '@/ui/BaseItem';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';

const TYPES = [
  { type: EquipmentTypeEnum.SprayTank, texts: 'spain.selectEquipmentType.spray' },
  { type: EquipmentTypeEnum.FertilizerSpreader, texts: 'spain.selectEquipmentType.fertilizer' },
  { type: EquipmentTypeEnum.Other, texts: 'spain.selectEquipmentType.other' },
] as const;

/** What a new machine is for: the next screen asks for what such a machine has. */
export function SelectEquipmentTypeScreen({ navigation, route }: ScreenProps<'SelectEquipmentType'>) {
  const { reaEquipment, description, createEquipmentTitle, createEquipmentDescription, onDone } = route.params ?? {};
  const { t } = useIntl();
  const create = (equipmentType: EquipmentTypeEnum) =>
    navigation.navigate('CreateEquipment', {
      equipmentType,
      title: createEquipmentTitle,
      description: createEquipmentDescription,
      ...(reaEquipment
        ? { registrationNumber: reaEquipment.registrationNumber, onSiexCreated: () => onDone?.() }
        : { onCreated: () => (onDone ?? navigation.goBack)() }),
    });
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('spain.selectEquipmentType.title')} subtitle={reaEquipment?.registrationNumber} />
      <ScrollView contentContainerStyle={COLUMN}>
        {description && <AppText style={styles.description}>{description}</AppText>}
        <SectionTitle title="labels.type" style={styles.title} />
        {TYPES.map(({ type, texts }) => (
          <CommonBaseItem
            key={type}
            label={t(`${texts}.title`)}
            description={t(`${texts}.description`)}
            onPress={() => create(type)}
          />
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  description: { marginHorizontal: 16, marginTop: 16, fontSize: 14, lineHeight: 20 },
  title: { margin: 16, marginBottom: 0 },
});
