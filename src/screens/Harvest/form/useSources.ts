import { useEffect, useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import { usePrePromptControls } from '@/core/prompts';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import type { Field } from '@/farm/fields/types';
import { getHarvestUnits } from '@/farm/harvests/amounts';
import { useBoxes } from '@/farm/harvests/boxes/data';
import { useLastHarvestToday } from '@/farm/harvests/data';
import { type Coords, getFieldByCoords } from '@/lib/geometry';
import { noop } from '@/lib/values';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { locationPermission } from '@/platform/permissions';
import { position } from '@/platform/position';
import { isGuess } from '@/platform/position/isGuess';
import type { RegisterHarvestParams } from '../params';
import { useLastHarvest } from './lastHarvest';
import type { Sources } from './start';

/** The field in which the user stands, null outside all of them, undefined while nobody knows. He is not asked for it. */
function useFieldHere(fields: readonly Field[], skip: boolean): Field | null | undefined {
  const { canUseLocation } = usePrePromptControls();
  const [place, setPlace] = useState<Coords | null>(null);
  const isAsked = canUseLocation && !skip;
  useEffect(() => {
    if (!isAsked) return;
    const look = async () => {
      const known = (await locationPermission.isAvailable()) && (await position.getLastKnown());
      if (known && !isGuess(known)) setPlace(known);
    };
    look().catch(noop); // he chooses the field himself
  }, [isAsked]);
  return place ? (getFieldByCoords(place, fields) ?? null) : undefined;
}

/** All that may tell what a new harvest will be like */
export function useSources({ fieldsPreselected, attachToJob, countingUnit }: RegisterHarvestParams): Sources {
  const { fields } = useFieldsBasedOnRoleQuery();
  const isPlain = !fieldsPreselected && !attachToJob;
  return {
    today: useCurrentDay(),
    farmUnit: getHarvestUnits(useLocation().isImperialUnitSystem),
    givenFields: fieldsPreselected,
    givenUnit: countingUnit,
    isOfJob: !!attachToJob,
    farmFields: fields,
    fieldHere: useFieldHere(fields, !!fieldsPreselected),
    lastSaved: useLastHarvest(),
    lastToday: useLastHarvestToday(!isPlain),
    boxes: useBoxes().data?.boxes,
  };
}
