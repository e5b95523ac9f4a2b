import { usePrePromptControls } from '@/core/prompts';
import { FIELD_FILTER_HEIGHT, FieldMap, useCameraOnFields, useMapFilterSettings } from '@/farm/fieldMap';
import type { Field } from '@/farm/fields';
import type { Region } from '@/lib/geometry';
import type { FieldChoice } from '../logic';

const MAP_PADDING = { top: FIELD_FILTER_HEIGHT };
const getIds = (fields: readonly Field[]) => fields.map(({ id }) => id);

type FieldsMapProps = FieldChoice & { initialRegion: Region };

export function FieldsMap({ fields, selected, isSelectable, onToggle, initialRegion }: FieldsMapProps) {
  const { canUseLocation } = usePrePromptControls();
  const { hazardNotes, monitoringNotes } = useMapFilterSettings();
  const map = useCameraOnFields(fields);
  const selectedIds = new Set(getIds(selected));
  return (
    <FieldMap
      ref={map}
      fields={fields}
      initialRegion={initialRegion}
      mapPadding={MAP_PADDING}
      onFieldPress={(field) => {
        if (isSelectable(field)) onToggle(field);
      }}
      secondaryFieldIds={getIds(fields.filter(({ id }) => !selectedIds.has(id)))}
      unselectableFieldIds={getIds(fields.filter((field) => !isSelectable(field)))}
      showsUserLocation={canUseLocation}
      showFieldHazards={hazardNotes}
      showMonitoringNotes={monitoringNotes}
      canPressMonitoringNotes={false}
    />
  );
}
