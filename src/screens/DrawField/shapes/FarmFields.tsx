import { useDrawFieldStore } from '@/farm/fieldDrawing';
import { FieldShapes } from '@/farm/fieldMap';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields';

/** The farm's other fields, to place a new outline against its neighbours */
export function OtherFields({ currentFieldId }: { currentFieldId?: string }) {
  const { fields } = useFieldsBasedOnRoleQuery();
  const zoom = useDrawFieldStore((map) => map.zoomLevel);
  const others = fields.filter(({ id }) => id !== currentFieldId);
  return <FieldShapes fields={others} getState={() => ({ unselectable: true })} zoom={zoom} />;
}

/** All fields of the farm: a press picks one, or puts it back. */
export function SelectMultipleFields() {
  const { fields } = useFieldsBasedOnRoleQuery();
  const zoom = useDrawFieldStore((map) => map.zoomLevel);
  const selected = useDrawFieldStore((map) => map.selectedFields);
  const { setSelectedFields } = useDrawFieldStore.getState();
  return (
    <FieldShapes
      fields={fields}
      getState={({ id }) => ({ secondary: !selected.includes(id) })}
      zoom={zoom}
      onFieldPress={({ id }) => setSelectedFields(id)}
    />
  );
}
