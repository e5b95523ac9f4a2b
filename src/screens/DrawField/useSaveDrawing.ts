import { useState } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { useSave } from '@/core/graphql/useSave';
import {
  PolygonTypeEnum,
  SIG_PAC_SELECT_FIELD,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
  type DrawingMode,
  type DrawnGeometry,
} from '@/farm/fieldDrawing';
import { pointToCoords } from '@/lib/geometry';
import { useAppNavigation } from '@/ui/navigation';
import { getFinishedCircle, getFinishedPolygon, isGeometrySupported } from './logic';
import type { CompleteParams } from './params';

/** What the mode has come to. Drawings of other modes are kept for whoever goes back to them. */
function useDrawnGeometry(mode: DrawingMode): DrawnGeometry {
  const polygon = useShapeFieldStore(getFinishedPolygon);
  const circle = useCircleFieldStore(useShallow(getFinishedCircle));
  const parcel = useDrawFieldStore((map) => map.pickedParcel);
  if (mode === PolygonTypeEnum.Circle) return { polygon: null, circle };
  if (mode === PolygonTypeEnum.Shape) return { polygon, circle: null };
  return { polygon: parcel && parcel.rings[0].map(pointToCoords), circle: null };
}

/** Hands on what was drawn or picked. There is nothing to press while `submit` is missing. */
export function useSaveDrawing({ isEditingMode, onGeometrySave, onFieldsSave, onDone }: CompleteParams) {
  const navigation = useAppNavigation();
  const { save } = useSave();
  const [recordKey] = useState(newRecordKey);
  const mode = useDrawFieldStore((map) => map.polygonType);
  const fieldIds = useDrawFieldStore((map) => map.selectedFields);
  const geometry = useDrawnGeometry(mode);

  const saveWith = (steps: () => Promise<unknown>) => () => save(steps, 'errors.updateField.message');
  const openNextStep = () => {
    const parcel = mode === SIG_PAC_SELECT_FIELD ? useDrawFieldStore.getState().pickedParcel : null;
    navigation.navigate(isEditingMode ? 'FieldMeta' : 'EnterFieldName', {
      ...geometry,
      sigPacFieldId: parcel?.sigPacFieldId,
      spanishSpec: parcel?.spanishSpec,
      recordKey,
      onDone,
    });
  };

  const getSubmit = () => {
    if (mode === PolygonTypeEnum.Fields)
      return onFieldsSave && fieldIds.length > 0 ? saveWith(() => onFieldsSave(fieldIds)) : undefined;
    if (!isGeometrySupported(mode, geometry)) return undefined;
    return onGeometrySave && mode !== SIG_PAC_SELECT_FIELD ? saveWith(() => onGeometrySave(geometry)) : openNextStep;
  };
  return getSubmit();
}
