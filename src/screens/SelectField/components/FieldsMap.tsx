import { useEffect, useRef } from 'react';
import { usePrePromptControls } from '@/core/prompts';
import { FIELD_FILTER_HEIGHT, FieldMap, useMapFilterSettings } from '@/farm/fieldMap';
import type { Field } from '@/farm/fields';
import { getFieldsRegion, type Region } from '@/lib/geometry';
import type { MapHandle } from '@/map';
import type { FieldChoice } from '../logic';

const MAP_PADDING = { top: FIELD_FILTER_HEIGHT };
const getIds = (fields: readonly Field[]) => fields.map(({ id }) => id);

type FieldsMapProps = FieldChoice & { initialRegion: Region };

export function FieldsMap({ fields, selected, isSelectable, onToggle, initialRegion }: FieldsMapProps) {
  const { canUseLocation } = usePrePromptControls();
  const { hazardNotes, monitoringNotes } = useMapFilterSettings();
  const map = useRef<MapHandle>(null);

  const shownKey = getIds(fields).join();
  const lastShown = useRef(shownKey); // the map opens on these
  useEffect(() => {
    if (lastShown.current === shownKey) return;
    lastShown.current = shownKey;
    if (fields.length > 0) map.current?.animateToRegion(getFieldsRegion(fields));
  }, [shownKey]);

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
