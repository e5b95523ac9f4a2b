import { useLocation } from '@/core/currentFarm';
import { getRadiusToShow, useCircleFieldStore } from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';

export function useRadiusUnit(): string {
  const { t } = useIntl();
  return t(useLocation().isImperialUnitSystem ? 'units.ft' : 'units.m');
}

/** The radius of the circle being drawn: "12.3 m" */
export function useRadiusText(): string {
  const radius = useCircleFieldStore((circle) => circle.radius);
  const unit = useRadiusUnit();
  return `${getRadiusToShow(radius, useLocation().isImperialUnitSystem)} ${unit}`;
}
