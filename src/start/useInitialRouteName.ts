import { useLocationsContext, useInitialRouteStore, chooseFirstRoute } from '@/core/currentFarm';
import { useIsEmailVerified, useProfile } from '@/core/profile';
import { useHasPendingEnterpriseInvitation } from '@/farm/companies/invitation';
import { COUNT_USERS } from '@/platform/settings';

/** Where the app starts; nothing until everything that decides it is known, or with the `error` that keeps it unknown. */
export function useInitialRouteName() {
  const override = useInitialRouteStore((store) => store.initialRoute);
  const farms = useLocationsContext();
  const { data, error, refetch } = useIsEmailVerified();
  const hasCompanyInvitation = useHasPendingEnterpriseInvitation();
  const route = chooseFirstRoute({
    override,
    isEmailVerified: data?.isEmailVerified,
    profileId: useProfile().id,
    countUsers: COUNT_USERS,
    farmCount: farms?.userLocations?.length ?? 0,
    hasCompanyInvitation,
  });
  return { initialRouteName: farms?.firstLoadingLocations ? undefined : route, error, retry: refetch };
}
