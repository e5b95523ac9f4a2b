import { useEffect, useRef } from 'react';
import { useAreaFormatter } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { getPointsRegion, pointToCoords, type Rings } from '@/lib/geometry';
import { isTruthy } from '@/lib/values';
import { type MapHandle, TrackLine } from '@/map';
import { FoldableMap } from '@/ui/summary/FoldableMap';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { FieldMap } from '../fieldMap';
import { hasValidGeometry } from '../fields/geometry';
import type { Field } from '../fields/types';
import { getRunningPeriods, type RawTrackPoint, type RunStatusEntry, splitTracks } from '../jobs/track';

/** A field as a record keeps it, or as the farm has it now */
type SummaryField = {
  id: string;
  areaSize?: number | null;
  geometry?: Rings | null;
  varieties?: readonly { name?: string | null }[] | null;
};

type Tracks = {
  trackRaw?: readonly RawTrackPoint[] | null;
  runStatusHistory?: readonly RunStatusEntry[] | null;
  loadingTracks?: boolean;
};

type FieldsSummaryProps = SummaryProps & Tracks & { fields: readonly SummaryField[]; expandable?: boolean };

/** Where the work is done, and where it was driven */
export function FieldsSummary({
  fields,
  expandable = true,
  trackRaw,
  runStatusHistory,
  loadingTracks,
  ...rest
}: FieldsSummaryProps) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const names = fields.flatMap(({ varieties }) => varieties?.map(({ name }) => name) ?? []).filter(isTruthy);
  const area = formatArea(fields.reduce((sum, { areaSize }) => sum + (areaSize ?? 0), 0));
  const facts = [
    t('jobs.jobSummary.selectedFields', { count: fields.length }),
    [...new Set(names)].join(', '),
    t('jobs.jobSummary.totalArea', { area }),
  ];
  const drawn = fields.filter(hasValidGeometry);
  return (
    <SummaryWrapper label={t('jobs.field')} {...rest}>
      <SummaryText>{facts.join(' · ')}</SummaryText>
      {drawn.length > 0 && (
        <FoldableMap expandable={expandable}>
          <TrackMap
            fields={drawn}
            trackRaw={trackRaw}
            runStatusHistory={runStatusHistory}
            loadingTracks={loadingTracks}
          />
        </FoldableMap>
      )}
    </SummaryWrapper>
  );
}

/** The map opens on the fields, and then goes to where the tracks are. */
const TRACK_DELAY_MS = 400;

function TrackMap({ fields, trackRaw, runStatusHistory, loadingTracks }: Tracks & { fields: readonly SummaryField[] }) {
  const map = useRef<MapHandle>(null);
  const tracks = trackRaw ? splitTracks(trackRaw, runStatusHistory && getRunningPeriods(runStatusHistory)) : [];
  useEffect(() => {
    if (!trackRaw?.length) return;
    const region = getPointsRegion(trackRaw.map(({ point }) => point));
    const timer = setTimeout(() => map.current?.animateToRegion(region), TRACK_DELAY_MS);
    return () => clearTimeout(timer);
  }, [trackRaw]);
  const shapes = fields.map((field) => ({ ...field, varieties: field.varieties ?? [] })) as unknown as Field[];
  return (
    <FieldMap ref={map} fields={shapes} loadingTracks={loadingTracks} style={{ flex: 1 }}>
      {tracks.map(({ startTime, points }) => (
        <TrackLine key={startTime} coordinates={points.map(({ point }) => pointToCoords(point))} />
      ))}
    </FieldMap>
  );
}
