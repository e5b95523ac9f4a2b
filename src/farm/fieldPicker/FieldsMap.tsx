import { usePrePromptControls } from '@/core/prompts';
import type { Region } from '@/lib/geometry';
import { FIELD_FILTER_HEIGHT, FieldMap, NoFieldsFound, useCameraOnFields, useMapFilterSettings } from '../fieldMap';
import type { Field } from '../fields/types';
import type { FieldChoice } from './choice';

const MAP_PADDING = { top: FIELD_FILTER_HEIGHT };
const getIds = (fields: readonly Field[]) => fields.map(({ id }) => id);

type FieldsMapProps = FieldChoice & { initialRegion: Region };

export function FieldsMap({ fields, selected, onToggle, initialRegion, ...rules }: FieldsMapProps) {
  const { getGreyReason, getDisabledReason, isChecking = false } = rules;
  const { canUseLocation } = usePrePromptControls();
  const { hazardNotes, monitoringNotes } = useMapFilterSettings();
  const map = useCameraOnFields(fields);
  const selectedIds = new Set(getIds(selected));
  return (
    <>
      <FieldMap
        ref={map}
        fields={fields}
        initialRegion={initialRegion}
        mapPadding={MAP_PADDING}
        onFieldPress={(field) => {
          if (!isChecking) onToggle(field);
        }}
        secondaryFieldIds={getIds(fields.filter(({ id }) => !selectedIds.has(id)))}
        unselectableFieldIds={getIds(fields.filter(getGreyReason))}
        getGreyReason={getGreyReason}
        getFieldWarning={getDisabledReason}
        loadingTracks={isChecking}
        showsUserLocation={canUseLocation}
        showFieldHazards={hazardNotes}
        showMonitoringNotes={monitoringNotes}
        canPressMonitoringNotes={false}
      />
      {fields.length === 0 && <NoFieldsFound />}
    </>
  );
}
