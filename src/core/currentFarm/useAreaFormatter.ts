import { useIntl } from '@/i18n';
import { AreaUnitEnum } from '../schema/enums';
import { toAreaUnit } from './area';
import { DEFAULT_AREA_UNIT } from './defaultAreaUnit';
import { useLocationsContext } from './LocationProvider';

/** Writes square metres in the farm's own unit: "1.24 ha". */
export function useAreaFormatter(): (squareMeters: number) => string {
  const { t, toNumber } = useIntl();
  const unit = useLocationsContext()?.userLocation?.areaUnit ?? DEFAULT_AREA_UNIT;
  const precision = unit === AreaUnitEnum.SquareMeters ? 0 : 2;
  return (squareMeters) =>
    `${toNumber(toAreaUnit[unit](squareMeters), { precision })} ${t(`apiConstants.areaUnits.${unit}`)}`;
}
