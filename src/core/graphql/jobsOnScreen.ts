import type { ApolloClient } from '@apollo/client';
import { noop } from '@/lib/values';

const JOB_QUERIES = ['GetJob', 'GetIrrigationJob', 'GetAdvisorJob', 'GetAdvisorIrrigationJob'];

/** Jobs have no identity in the cache: whoever changes something that they show looks for them by their queries. */
export const getJobsOnScreen = (client: ApolloClient) =>
  [...client.getObservableQueries('active')].filter(({ queryName }) => JOB_QUERIES.includes(queryName ?? ''));

/** For what else changes a job, such as a harvest: it stays on screen as it was until the answer is there. */
export const readJobsOnScreen = (client: ApolloClient): void =>
  getJobsOnScreen(client).forEach((query) => void query.refetch().catch(noop));
