import { useDrawFieldStore, type Parcel } from '@/farm/fieldDrawing';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields';
import { pointToCoords } from '@/lib/geometry';
import { Shapes } from '@/map';
import { COLOR_BLUE } from '@/ui/theme';
import { FieldEdge, FieldFill } from './ShapeField';

/** The registry's parcels: a press picks one. Those that are fields already are drawn as such. */
export function ParcelShapes({ parcels }: { parcels: readonly Parcel[] }) {
  const { fields } = useFieldsBasedOnRoleQuery();
  const picked = useDrawFieldStore((map) => map.pickedParcel);
  const pickParcel = useDrawFieldStore((map) => map.pickParcel);
  const taken = new Set([picked?.id, ...fields.map(({ spanishSpec }) => spanishSpec?.sigpacFieldId)]);
  const free = parcels.filter(({ id }) => !taken.has(id));
  const shapes = free.map(({ id, rings }) => ({ id, rings, strokeColor: COLOR_BLUE, strokeWidth: 2 }));
  const outline = picked?.rings[0].map(pointToCoords);
  const pick = (id: string) => {
    const parcel = free.find((candidate) => candidate.id === id);
    if (parcel) pickParcel(parcel);
  };
  return (
    <>
      <Shapes shapes={shapes} onPress={pick} zIndex={1} />
      {outline && <FieldFill coordinates={outline} />}
      {outline && <FieldEdge coordinates={outline} />}
    </>
  );
}
