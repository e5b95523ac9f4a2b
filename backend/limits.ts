import { badInput } from './errors';
import { UploadedFile } from './uploads';

/** Far more than a farm counts or measures in any unit, and little enough to reckon with. */
const MOST = 1e12;

/** One absurd number would break every answer that reckons with it, for everybody on the farm. */
export function refuseAbsurdNumbers(input: unknown): void {
  if (typeof input === 'number' && Math.abs(input) > MOST) throw badInput(`${input} is more than anything measures`);
  if (typeof input !== 'object' || input === null || input instanceof UploadedFile) return;
  for (const member of Object.values(input)) refuseAbsurdNumbers(member);
}
