import { useLocationsContext, useInitialRouteStore, chooseFirstRoute } from '@/core/currentFarm';
import { useIsEmailVerified, useProfile } from '@/core/profile';
import { COUNT_USERS } from '@/platform/settings';

/** Where the app starts, once everything that decides it is known. */
export function useInitialRouteName() {
  const override = useInitialRouteStore((store) => store.initialRoute);
  const farms = useLocationsContext();
  const { data, loading } = useIsEmailVerified();
  const initialRouteName = chooseFirstRoute({
    override,
    isEmailVerified: data?.isEmailVerified === true,
    profileId: useProfile().id,
    countUsers: COUNT_USERS,
    farmCount: farms?.userLocations?.length ?? 0,
    hasCompanyInvitation: false, // until companies can be answered: see the route EnterpriseHubInvitation
  });
  return { initialRouteName, loading: loading || farms?.firstLoadingLocations === true };
}
