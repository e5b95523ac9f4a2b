import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import { getGeometryInputFromField, hasHoles, isGeometriesEqual } from '@/farm/fields/geometry';
import type { Field } from '@/farm/fields/types';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { IRRIGATION_SYSTEMS } from '@/farm/irrigation/systems';
import { makeDrawnInput, pickFields, type ZoneChanges } from '@/farm/irrigation/zoneInput';
import { useIntl } from '@/i18n';
import { getFieldByCoords, getFieldCenter, getFieldsRegion } from '@/lib/geometry';
import { NavigationPlate } from '@/ui/controls/NavigationPlate';
import { BoundariesIcon, FieldIdIcon, IrrigationIcon, ValveSmallIcon } from '@/ui/icons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_60 } from '@/ui/theme';

type Outline = IrrigationZone['geometries'][number];

/** The field that was redrawn since: the middle of each outline lies in the other. A larger field around it is another one. */
function findRedrawn(outline: Outline, fields: readonly Field[]): Field | undefined {
  const middle = getFieldCenter(outline);
  return fields.find(
    (field) => getFieldByCoords(middle, [field]) && getFieldByCoords(getFieldCenter(field), [outline]),
  );
}

/** The fields that a zone was made of, in its own order */
const findFieldsOfZone = ({ geometries }: Pick<IrrigationZone, 'geometries'>, fields: readonly Field[]) => [
  ...new Set(
    geometries.flatMap(
      (outline) =>
        fields.find(({ geometry }) => isGeometriesEqual(geometry, outline.geometry)) ??
        findRedrawn(outline, fields) ??
        [],
    ),
  ),
];

type IrrigationSummaryFormProps = {
  zone: IrrigationZone;
  /** Saves them, and tells whether that went well. */
  change: (changes: ZoneChanges) => Promise<boolean>;
};

/** What can be changed of a zone, each on a screen of its own */
export function IrrigationSummaryForm({ zone, change }: IrrigationSummaryFormProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { fields } = useFieldsBasedOnRoleQuery();
  const { name, type, valve, waterSource, geometries } = zone;
  const { Icon, shape } = IRRIGATION_SYSTEMS[type];
  const comeBack = () => navigation.popTo('IrrigationSummary', { irrigationZone: zone });

  /** The map waits for the save, and keeps what was drawn when that fails. */
  const redraw = async (geometryInputs: ZoneChanges['geometryInputs']) => {
    if (await change({ geometryInputs })) comeBack();
  };
  const savers = {
    onGeometrySave: (geometry: Parameters<typeof makeDrawnInput>[0]) => redraw([makeDrawnInput(geometry)]),
    onFieldsSave: (ids: readonly string[]) => redraw(pickFields(ids, fields).map(getGeometryInputFromField)),
  };
  const title = t('irrigation.zoneBoundary');
  const isOutline = geometries.length === 1 && !hasHoles(geometries[0]); // none is drawn with a hole: that is a field
  const editBoundary = () =>
    isOutline
      ? navigation.navigate('EditFieldPolygon', { title, field: { id: zone.id, ...geometries[0] }, ...savers })
      : navigation.navigate('DrawField', {
          title,
          subTitle: '',
          mapRegion: fields.length > 0 ? getFieldsRegion(fields) : null,
          polygonType: shape,
          selectedFieldsIds: findFieldsOfZone(zone, fields).map(({ id }) => id),
          showFieldsSelector: true,
          ...savers,
        });

  const changeTo =
    <Name extends 'name' | 'type' | 'waterSource'>(key: Name) =>
    async (value: IrrigationZone[Name]): Promise<boolean> =>
      value === (zone[key] ?? '') || change({ [key]: value });
  return (
    <>
      <NavigationPlate
        icon={<FieldIdIcon color={COLOR_BLACK_60} />}
        title={t('labels.name')}
        onPress={() => navigation.navigate('IrrigationName', { name, onDone: changeTo('name') })}
      />
      <NavigationPlate
        icon={<ValveSmallIcon />}
        title={t('valve.title')}
        onPress={() =>
          navigation.navigate('ValvesList', {
            type,
            valveId: valve?.id,
            irrigationZone: zone,
            onDone(picked) {
              comeBack();
              if (picked.id !== valve?.id) void change({ valve: picked });
            },
          })
        }
      />
      <NavigationPlate icon={<BoundariesIcon />} title={title} onPress={editBoundary} />
      <NavigationPlate
        icon={<Icon color={COLOR_BLACK_60} />}
        title={t('irrigation.systemType')}
        onPress={() =>
          navigation.navigate('SelectIrrigationSystem', { type, onDone: (system) => void changeTo('type')(system) })
        }
      />
      <NavigationPlate
        icon={<IrrigationIcon />}
        title={t('irrigation.waterSource')}
        onPress={() =>
          navigation.navigate('SingleInputEdit', {
            label: t('irrigation.waterSource'),
            value: waterSource,
            onDone: changeTo('waterSource'),
          })
        }
      />
    </>
  );
}
