import { useApolloClient } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { changeInLists, useFieldsData } from './data';
import { GET_WAITING_DAYS } from './documents';

const WAITING_DAYS_LAST_MS = 60_000;

// On a weak line the answer to an older question may come last.
let lastAsked = 0;
let lastAnswered = 0;

/**
 * For screens that show which fields are closed: a colleague may finish a spraying while somebody looks at them. `atOnce`
 * is for those that open with a list that may be of this morning.
 */
export function useKeepWaitingDays({ atOnce = true } = {}): void {
  const client = useApolloClient();
  const locationId = useLocation().id;
  const { fieldMap, loaded } = useFieldsData();
  const read = async () => {
    const asked = (lastAsked += 1);
    const { data } = await client.query({
      query: GET_WAITING_DAYS,
      variables: { locationId },
      fetchPolicy: 'no-cache', // the lists hold them
      context: { queryDeduplication: false }, // the question from before a spraying would leave its field open
    });
    if (asked < lastAnswered) return;
    lastAnswered = asked;
    for (const { id, reentryAllowedDate, harvestAllowedDate } of data?.getFields.content ?? []) {
      const held = fieldMap[id];
      if (held && (held.reentryAllowedDate !== reentryAllowedDate || held.harvestAllowedDate !== harvestAllowedDate))
        changeInLists(client.cache, id, { reentryAllowedDate, harvestAllowedDate });
    }
  };
  // A list that is still on its way may be from before what these days tell.
  useKeepFresh(read, { atOnce: atOnce && loaded, everyMs: WAITING_DAYS_LAST_MS });
}
