import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ErrorLink } from '@apollo/client/link/error';

const listeners = new Set<() => void>();

/**
 * Tells that the server has refused something for want of a right. The app offers nobody what he may not do, so his
 * role on the farm may have changed meanwhile, or ended.
 */
export function onRefusal(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const noteRefusals = new ErrorLink(({ error }) => {
  const isRefusal =
    CombinedGraphQLErrors.is(error) && error.errors.some(({ extensions }) => extensions?.code === 'FORBIDDEN');
  if (isRefusal) for (const listener of listeners) listener();
});
