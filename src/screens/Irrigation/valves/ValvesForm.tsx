import { StyleSheet, View } from 'react-native';
import { FlowRateUnitEnum } from '@/core/schema/enums';
import { FieldMap, useCameraOnRegion } from '@/farm/fieldMap';
import { useFieldsData } from '@/farm/fields/data';
import { useInitialMapRegion } from '@/farm/fields/initialRegion';
import { ValveMark } from '@/farm/irrigation/IrrigationZonePolygons';
import { pickFields } from '@/farm/irrigation/zoneInput';
import { useIntl } from '@/i18n';
import { pointToCoords, type Point } from '@/lib/geometry';
import { inputToNumber } from '@/lib/numbers';
import { Marker } from '@/map';
import { AppText } from '@/ui/AppText';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { NumberField } from '@/ui/forms/record/NumberField';
import { textField, type Form } from '@/ui/forms/record/form';
import { EditIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import type { ValveParams } from '../params';
import { ValveSurroundings } from './ValveSurroundings';

export type ValveValues = { name: string; flowRate: string; position: Point | undefined };

export const isComplete = (values: ValveValues): values is ValveValues & { position: Point } =>
  values.name.trim() !== '' && values.flowRate.trim() !== '' && values.position !== undefined;

/** What is typed, as the server takes it */
export const makeValveInput = (
  { name, flowRate, position }: ValveValues & { position: Point },
  flowRateUnit: FlowRateUnitEnum,
) => ({ name, flowRate: inputToNumber(flowRate), flowRateUnit, position: { x: position.x, y: position.y } });

type ValvesFormProps = Pick<ValveParams, 'irrigationZone' | 'geometryInput' | 'selectedFieldsIds'> & {
  title: string;
  form: Form<ValveValues>;
  flowRateUnit: FlowRateUnitEnum;
  onMove: () => void;
  onSubmit: () => void;
};

/** The name of a valve, what runs through it, and where it stands */
export function ValvesForm({ title, form, flowRateUnit, onMove, onSubmit, ...surroundings }: ValvesFormProps) {
  const { t } = useIntl();
  const { position } = form.values;
  const { fields } = useFieldsData();
  const chosen = pickFields(surroundings.selectedFieldsIds, fields);
  const region = useInitialMapRegion({ ...surroundings, fields: chosen, place: position });
  const map = useCameraOnRegion(region.initialRegion);
  const isInGallons = flowRateUnit === FlowRateUnitEnum.GALLON_PER_HOUR;
  return (
    <FormScreen
      title={title}
      subtitle={t('valve.header.subTitle')}
      action={{ label: t('labels.save'), onPress: onSubmit }}
    >
      <InputOutlined label={t('labels.name')} required {...textField(form, 'name')} />
      <NumberField
        label={t(isInGallons ? 'valve.flowRateGallon' : 'valve.flowRateLiters')}
        required
        {...textField(form, 'flowRate')}
      />
      <Divider />
      <MarkedArea name={t('labels.location')} isMissing={!position} frame="loose" style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('irrigation.zone')}
        </AppText>
        <Touchable accessibilityLabel={t('valve.location.set')} hitSlop={hitSlop(24)} onPress={onMove}>
          <EditIcon color={COLOR_BLACK_60} />
        </Touchable>
      </MarkedArea>
      <View style={styles.map}>
        <FieldMap ref={map} {...region} fields={chosen} showFieldLabels={false} showMonitoringNotes={false}>
          <ValveSurroundings {...surroundings} />
          {position && (
            <Marker coordinate={pointToCoords(position)} zIndex={20}>
              <ValveMark />
            </Marker>
          )}
        </FieldMap>
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginVertical: 16 },
  title: { flex: 1, fontSize: 16 },
  map: { height: 343, borderRadius: 8, overflow: 'hidden' },
});
