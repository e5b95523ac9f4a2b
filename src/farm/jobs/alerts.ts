import { useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { dayToApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { emptyArr } from '@/lib/values';
import {
  GET_MAX_VOLUME_PER_APPLICATION_ALERT,
  GET_MAX_VOLUME_PER_SEASON_ALERT,
  GET_PRODUCT_FIELD_ALERTS,
} from './graphql/documents';

type Alerts = Api.GetProductFieldAlertsQuery['getProductFieldAlerts'];

/** The fields on which a treatment is used up for the season, and those that have to wait beyond today. */
const keepViolated = (
  { maxApplicationsAlerts, applicationIntervalAlerts }: Alerts,
  today: string,
): Pick<Alerts, 'maxApplicationsAlerts' | 'applicationIntervalAlerts'> => ({
  maxApplicationsAlerts: maxApplicationsAlerts.filter(
    ({ allowedMaxApplications: allowed, actualApplications: actual }) => !!allowed && !!actual && actual >= allowed,
  ),
  applicationIntervalAlerts: applicationIntervalAlerts.filter(
    ({ allowedApplicationDate: day }) => !!day && day.slice(0, 10) > today,
  ),
});

/** What the label of a product says against one more treatment of these fields. Undefined until it is known. */
export function useGetProductFieldAlerts({ treatmentId, fieldIds }: { treatmentId: string; fieldIds: string[] }) {
  const today = dayToApiFormat(useCurrentDate());
  const query = useQuery(GET_PRODUCT_FIELD_ALERTS, {
    variables: { locationId: useLocation().id, treatmentId, fieldIds },
    fetchPolicy: 'cache-and-network',
  });
  return { ...query, alerts: query.data && keepViolated(query.data.getProductFieldAlerts, today) };
}

const isAsked = ({ treatmentId, applicationRate }: Partial<Api.MaxVolumeAlertInput>) =>
  !!treatmentId && !!applicationRate && applicationRate > 0;

export function useGetMaxVolumePerApplicationAlert(input: Api.MaxVolumeAlertInput) {
  const query = useQuery(GET_MAX_VOLUME_PER_APPLICATION_ALERT, {
    variables: { locationId: useLocation().id, input },
    fetchPolicy: 'cache-and-network',
    skip: !isAsked(input),
  });
  return { ...query, perApplicationAlert: query.data?.getMaxVolumePerApplicationAlert ?? null };
}

export function useGetMaxVolumePerSeasonAlerts({
  fieldIds,
  ...input
}: Api.MaxVolumeAlertInput & { fieldIds: string[] }) {
  const query = useQuery(GET_MAX_VOLUME_PER_SEASON_ALERT, {
    variables: { locationId: useLocation().id, fieldIds, input },
    fetchPolicy: 'cache-and-network',
    skip: !isAsked(input) || fieldIds.length === 0,
  });
  return {
    ...query,
    perSeasonAlerts: query.data?.getMaxVolumePerSeasonAlert ?? emptyArr,
  };
}
