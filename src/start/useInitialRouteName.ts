import { useLocationsContext, useInitialRouteStore, chooseFirstRoute } from '@/core/currentFarm';
import { useIsEmailVerified, useProfile } from '@/core/profile';
import { COUNT_USERS } from '@/platform/settings';

/** Where the app starts; nothing until everything that decides it is known, or with the `error` that keeps it unknown. */
export function useInitialRouteName() {
  const override = useInitialRouteStore((store) => store.initialRoute);
  const farms = useLocationsContext();
  const { data, error, refetch } = useIsEmailVerified();
  const route = chooseFirstRoute({
    override,
    isEmailVerified: data?.isEmailVerified,
    profileId: useProfile().id,
    countUsers: COUNT_USERS,
    farmCount: farms?.userLocations?.length ?? 0,
    hasCompanyInvitation: false, // until companies can be answered: see the route EnterpriseHubInvitation
  });
  return { initialRouteName: farms?.firstLoadingLocations ? undefined : route, error, retry: refetch };
}
