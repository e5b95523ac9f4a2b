import { memo } from 'react';
import type { TrackPoint } from '@/farm/jobs/track';
import { TrackLine } from '@/map';

/** Points that are drawn anew with each new one, at most */
const END_LENGTH = 500;

type TrackProps = { points: readonly TrackPoint[] };

/** Each drawing cuts the same piece off anew: it is the same as long as its ends are. */
const isSamePiece = ({ points: a }: TrackProps, { points: b }: TrackProps) => a.length === b.length && a[0] === b[0];
const Settled = memo(({ points }: TrackProps) => <TrackLine coordinates={points} />, isSamePiece);

/** A stretch that is being driven. Ten hours are 18,000 points, and every two seconds there is another one. */
export function GrowingTrack({ points }: TrackProps) {
  const settledLength = points.length - (points.length % END_LENGTH);
  return (
    <>
      <Settled points={points.slice(0, settledLength)} />
      <TrackLine coordinates={points.slice(Math.max(0, settledLength - 1))} />
    </>
  );
}
