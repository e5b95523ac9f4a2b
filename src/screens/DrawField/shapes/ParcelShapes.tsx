import { useShapeFieldStore, type Parcel } from '@/farm/fieldDrawing';
import { Shapes } from '@/map';
import { COLOR_BLUE, COLOR_MAIN } from '@/ui/theme';

/** The registry's parcels: a press picks one. */
export function ParcelShapes({ parcels }: { parcels: readonly Parcel[] }) {
  const pickedId = useShapeFieldStore((shape) => shape.spanishSigPacSpecs?.sigpacFieldId);
  const pickParcel = useShapeFieldStore((shape) => shape.pickParcel);
  const shapes = parcels.map(({ id, rings }) =>
    id === pickedId
      ? { id, rings, strokeColor: COLOR_MAIN, strokeWidth: 5 }
      : { id, rings, strokeColor: COLOR_BLUE, strokeWidth: 2 },
  );
  // What is drawn last lies on top of its neighbours.
  const sorted = [...shapes].sort((a, b) => a.strokeWidth - b.strokeWidth);
  const pick = (id: string) => {
    const parcel = parcels.find((candidate) => candidate.id === id);
    if (parcel) pickParcel(parcel);
  };
  return <Shapes shapes={sorted} onPress={pick} zIndex={1} />;
}
