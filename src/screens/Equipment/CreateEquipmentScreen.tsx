import { StyleSheet } from 'react-native';
import { useLocation, useUserData } from '@/core/currentFarm';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { useCreateEquipment, useCreateSiexEquipment } from '@/farm/equipment/data';
import {
  type EquipmentFormValues,
  getRateUnits,
  getSizeUnits,
  isEquipmentValid,
  makeNewEquipmentInput,
} from '@/farm/equipment/logic';
import { useIntl } from '@/i18n';
import { firstLetterToUpperCase } from '@/lib/text';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { EquipmentInputs } from './EquipmentInputs';

/** A new machine of the farm. Whoever opened the screen is handed it, and closes the screen. */
export function CreateEquipmentScreen({ navigation, route }: ScreenProps<'CreateEquipment' | 'CreateEquipmentModal'>) {
  const close = () => navigation.goBack(); // opened again after the app was closed: nobody waits for the machine
  const {
    equipmentType: type = EquipmentTypeEnum.SprayTank,
    registrationNumber,
    onCreated = close,
    onSiexCreated = close,
    isLiteEquipment,
    title,
    description,
  } = route.params ?? {};
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { isSIEXLocation } = useUserData();
  const createEquipment = useCreateEquipment();
  const createSiexEquipment = useCreateSiexEquipment();
  const { values, change, save } = useNewRecord<EquipmentFormValues>({
    type,
    name: '',
    registrationNumber: registrationNumber ?? '',
    inspectionDate: undefined,
    isOwnEquipment: true,
    size: '',
    rate: '',
  });

  const submit = () => {
    const input = makeNewEquipmentInput(values, isImperialUnitSystem);
    if (registrationNumber)
      void save((key) => createSiexEquipment(input, key), 'errors.createEquipment.message', onSiexCreated);
    else void save((key) => createEquipment(input, key), 'errors.createEquipment.message', onCreated);
  };
  return (
    <FormScreen
      modal={route.name === 'CreateEquipmentModal'}
      title={title ?? t('profile.equipment.createEquipmentScreen.title')}
      action={{ label: t('labels.save'), onPress: isEquipmentValid(values, isSIEXLocation) ? submit : undefined }}
    >
      {description && <AppText style={styles.description}>{description}</AppText>}
      <EquipmentInputs
        values={values}
        onChange={change}
        hints={{
          size: firstLetterToUpperCase(t(`equipmentUnitsFullName.${getSizeUnits(type, isImperialUnitSystem)}`)),
          rate: t(`equipmentUnitsFullName.${getRateUnits(type, isImperialUnitSystem)}`),
        }}
        isSiexEquipment={Boolean(registrationNumber)}
        isLiteEquipment={isLiteEquipment}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ description: { marginBottom: 24, fontSize: 14, lineHeight: 20 } });
