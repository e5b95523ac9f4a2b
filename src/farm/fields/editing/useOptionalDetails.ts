import { useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import { ProductionMethodEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { getOptionalDetailValues, type OptionalDetails } from './optionalDetails';
import type { Field } from '../types';

/** The optional details of a form: filled anew whenever the field, the farm's units or the registry parcel change. */
export function useOptionalDetails(field?: Field | null, registryParcelId?: string | null) {
  const isImperial = useLocation().isImperialUnitSystem;
  const [source, setSource] = useState({ field, isImperial, registryParcelId });
  const [details, setDetails] = useState(() => getOptionalDetailValues(field, isImperial, registryParcelId));
  if (source.field !== field || source.isImperial !== isImperial || source.registryParcelId !== registryParcelId) {
    setSource({ field, isImperial, registryParcelId });
    setDetails(getOptionalDetailValues(field, isImperial, registryParcelId));
  }
  const mergeDetails = (changes: Partial<OptionalDetails>) => setDetails((current) => ({ ...current, ...changes }));
  return [details, mergeDetails] as const;
}

export function useProductionMethodList(hasShortIpmLabel = false) {
  const { t } = useIntl();
  return Object.values(ProductionMethodEnum).map((id) => ({
    id,
    value: t(`fields.meta.productionMethods.${hasShortIpmLabel && id === 'IPM' ? 'IPM/IFM' : id}`),
  }));
}
