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
} from '@/farm/fieldDrawing';
import { useAppNavigation } from '@/ui/navigation';
import { getFinishedCircle, getFinishedPolygon, isGeometrySupported } from './logic';
import type { CompleteParams } from './params';

/** Hands on what was drawn or picked. There is nothing to press while `submit` is missing. */
export function useSaveDrawing({ isEditingMode, onGeometrySave, onFieldsSave, onDone }: CompleteParams) {
  const navigation = useAppNavigation();
  const { save } = useSave();
  const [recordKey] = useState(newRecordKey);
  const mode = useDrawFieldStore((map) => map.polygonType);
  const fieldIds = useDrawFieldStore((map) => map.selectedFields);
  const polygon = useShapeFieldStore(getFinishedPolygon);
  const circle = useCircleFieldStore(useShallow(getFinishedCircle));

  const saveWith = (steps: () => Promise<unknown>) => () => save(steps, 'errors.updateField.message');
  const openNextStep = () => {
    const { sigPacFieldId, spanishSigPacSpecs: spanishSpec } = useShapeFieldStore.getState();
    navigation.navigate(isEditingMode ? 'FieldMeta' : 'EnterFieldName', {
      sigPacFieldId,
      spanishSpec,
      polygon,
      circle,
      recordKey,
      onDone,
    });
  };

  const getSubmit = () => {
    if (mode === PolygonTypeEnum.Fields)
      return onFieldsSave && fieldIds.length > 0 ? saveWith(() => onFieldsSave(fieldIds)) : undefined;
    if (!isGeometrySupported(mode, { polygon, circle })) return undefined;
    return onGeometrySave && mode !== SIG_PAC_SELECT_FIELD
      ? saveWith(() => onGeometrySave({ polygon, circle }))
      : openNextStep;
  };
  return getSubmit();
}
