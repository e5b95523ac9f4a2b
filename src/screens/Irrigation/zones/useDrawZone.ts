import { newRecordKey } from '@/core/graphql/recordKeys';
import type { IrrigationSystemEnum } from '@/core/schema/enums';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import { IRRIGATION_SYSTEMS } from '@/farm/irrigation/systems';
import type { Boundary } from '@/farm/irrigation/zoneInput';
import { getFieldsRegion } from '@/lib/geometry';
import { useAppNavigation } from '@/ui/navigation';
import type { NewZone } from '../params';

/** Opens the map on which a new zone is drawn, or made of fields. Its name is the next step. */
export function useDrawZone(newZone: NewZone = {}) {
  const navigation = useAppNavigation();
  const { fields } = useFieldsBasedOnRoleQuery();
  return (type: IrrigationSystemEnum, titles: { title: string; subTitle: string }) => {
    const recordKey = newRecordKey();
    const goOn = async (boundary: Boundary) =>
      navigation.navigate('IrrigationName', { ...newZone, recordKey, type, ...boundary });
    navigation.navigate('DrawField', {
      ...titles,
      mapRegion: fields.length > 0 ? getFieldsRegion(fields) : null,
      polygonType: IRRIGATION_SYSTEMS[type].shape,
      showFieldsSelector: true,
      onGeometrySave: (geometryInput) => goOn({ geometryInput }),
      onFieldsSave: (selectedFieldsIds) => goOn({ selectedFieldsIds }),
    });
  };
}
