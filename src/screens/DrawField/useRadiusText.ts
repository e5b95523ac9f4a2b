import { useLocation } from '@/core/currentFarm';
import { getRadiusToShow, useCircleFieldStore } from '@/farm/fieldDrawing';
import { isSupportedCircleRadius } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { CIRCLE_FIELD_MAX_RADIUS, CIRCLE_FIELD_MIN_RADIUS } from '@/lib/fieldLimits';
import { separateNumber } from '@/lib/numbers';
import { metersToFeet } from '@/lib/units';

export function useRadiusUnit(): string {
  const { t } = useIntl();
  return t(useLocation().isImperialUnitSystem ? 'units.ft' : 'units.m');
}

/** The radius of the circle being drawn: "12.3 m" */
export function useRadiusText(): string {
  const radius = useCircleFieldStore((circle) => circle.radius);
  const unit = useRadiusUnit();
  return `${separateNumber(getRadiusToShow(radius, useLocation().isImperialUnitSystem))} ${unit}`;
}

/** Why the finished circle can't be saved */
export function useRadiusWarning(): string | undefined {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const unit = useRadiusUnit();
  const isWrong = useCircleFieldStore(
    ({ radius, isCircleDrawingCompleted }) => isCircleDrawingCompleted && !isSupportedCircleRadius(radius),
  );
  if (!isWrong) return undefined;
  const format = (limit: number) => `${isImperialUnitSystem ? Math.round(metersToFeet(limit)) : limit} ${unit}`;
  const limits = { minRadius: format(CIRCLE_FIELD_MIN_RADIUS), maxRadius: format(CIRCLE_FIELD_MAX_RADIUS) };
  return t('fields.register.draw.warningRadius', limits);
}
