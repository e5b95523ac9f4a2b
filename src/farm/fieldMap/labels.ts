import { getFieldCenter, type Coords, type Region } from '@/lib/geometry';
import type { FieldLabelData } from '@/map';
import { getFieldMapTitles, isFieldNotModified } from '../fields/crops';
import type { Field } from '../fields/types';

/** With more labels than this, only those in and around the picture are made. */
const MAX_LABELS = 300;

const centers = new WeakMap<Field['geometry'], Coords>();
/** The place of a field's label. To find it takes time, so it is kept as long as the outline. */
export function getLabelCenter({ geometry }: Pick<Field, 'geometry'>): Coords {
  const center = centers.get(geometry) ?? getFieldCenter({ geometry });
  centers.set(geometry, center);
  return center;
}

const isAround = ({ geometry }: Field, region: Region): boolean => {
  const { x, y } = geometry[0][0];
  return Math.abs(x - region.longitude) < region.longitudeDelta && Math.abs(y - region.latitude) < region.latitudeDelta;
};

export type LabelOptions = {
  zoom: number | null;
  /** The region shown */
  region?: Region | null;
  isHazardous?: (field: Field) => boolean;
  isUnseen?: (field: Field) => boolean;
  /** Their names stay where there is no room for all. */
  isPicked?: (field: Field) => boolean;
  getWarning?: (field: Field) => string | null | undefined;
  areUnderPin?: boolean;
};

/** Labels that have something to say at this zoom: those of picked fields first, then those of large ones */
export function makeFieldLabels(fields: readonly Field[], options: LabelOptions): FieldLabelData[] {
  const { zoom, region, isHazardous, isUnseen, isPicked, getWarning, areUnderPin } = options;
  const contents = fields.map((field) => {
    const { title, subtitle } = getFieldMapTitles(field, zoom);
    const content = {
      title,
      subtitle,
      warning: getWarning?.(field),
      withBadge: isUnseen?.(field),
      isHazardous: isHazardous?.(field), // also where there is no room for a name
      notModified: isFieldNotModified(field),
    };
    return { field, content };
  });
  const speaking = contents.filter(({ content }) => Object.values(content).some(Boolean));
  const near =
    region && speaking.length > MAX_LABELS ? speaking.filter(({ field }) => isAround(field, region)) : speaking;
  return near
    .sort(
      (a, b) =>
        Number(isPicked?.(b.field) ?? 0) - Number(isPicked?.(a.field) ?? 0) || b.field.areaSize - a.field.areaSize,
    )
    .map(({ field, content }) => ({
      id: field.id,
      coordinate: getLabelCenter(field),
      isUnderPin: areUnderPin,
      ...content,
    }));
}
