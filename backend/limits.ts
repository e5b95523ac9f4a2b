import { defaultFieldResolver, type GraphQLFieldResolver } from 'graphql';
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

/** What can't be reckoned, such as a share of nothing, is not known: as an error it would take the whole answer along. */
export const finiteOrNull =
  (resolve: GraphQLFieldResolver<any, any> = defaultFieldResolver): GraphQLFieldResolver<any, any> =>
  (source, args, context, info) => {
    const value = resolve(source, args, context, info);
    return typeof value === 'number' && !Number.isFinite(value) ? null : value;
  };
