import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { useLocation, useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { dayToApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { wait } from '@/lib/values';
import { quietMoment } from '@/platform/quietMoment';
import { getJobDocument } from './data';
import { getTodaysFilterValues } from './filters';
import { JOB_TYPES } from './jobTypes';
import { type ListedJob, useFilterJobsBy, useJobsList } from './lists';
import { chooseNextJobs, OPEN } from './nextJobs';

const TRY_AGAIN_MS = 60_000;
/** Between two looks at the jobs that are due, while he is at the map or somewhere else */
const BEHIND_MS = 5 * 60_000;

/**
 * Whoever opens a job in a dead spot finds it: his own that are due, today's of the farm, and those that he is `shown` are
 * read ahead, one after the other. When a list says that somebody has changed one, it is read again: he must not spray the
 * dose of this morning.
 */
export function useReadAhead(shown: readonly ListedJob[], isInFront: boolean): void {
  const client = useApolloClient();
  const userId = useProfile().id;
  const { isAdvisor } = useUserData();
  const { currentLocale: locale } = useIntl();
  const locationId = useLocation().id;
  const today = useCurrentDate();
  // A long list begins with what is due last, and nobody reads it behind another tab.
  const options = { pollInterval: isInFront ? 0 : BEHIND_MS };
  const todays = useJobsList(useFilterJobsBy(getTodaysFilterValues(today)).filterBy, options);
  const dueDateTo = dayToApiFormat(today);
  const own = useJobsList({ jobStatuses: OPEN, dueDateTo, assignedAccountIds: [userId] }, options);

  const readAs = useRef<Record<string, string>>({}); // what the list said of each when it was read
  const withoutAddresses = (member: string, value: unknown) => (member === 'path' ? undefined : value); // some are always new
  const next = JSON.stringify(chooseNextJobs([...shown, ...todays.rows, ...own.rows], userId, today), withoutAddresses);
  useEffect(() => {
    let isLeft = false;
    /** Says whether the server could be reached all the way. */
    const read = async () => {
      for (const job of JSON.parse(next) as ListedJob[]) {
        const [jobId, said] = [job.id, JSON.stringify([job, locale, isAdvisor])]; // another language is another question
        if (readAs.current[jobId] === said) continue;
        await quietMoment();
        if (isLeft) return true;
        const query = getJobDocument(isAdvisor, JOB_TYPES[job.jobType].hasZones);
        try {
          await client.query({
            query,
            variables: { locationId, jobId, locale },
            fetchPolicy: 'network-only',
            context: { queryDeduplication: false }, // the question from before the change may still be on its way
          });
        } catch (error) {
          if (!CombinedGraphQLErrors.is(error)) return false; // else it is gone, and the list will say so
        }
        readAs.current[jobId] = said;
      }
      return true;
    };
    const readAll = async () => {
      while (!(await read())) await wait(TRY_AGAIN_MS);
    };
    void readAll();
    return () => {
      isLeft = true;
    };
  }, [client, next, isAdvisor, locationId, locale]);
}
