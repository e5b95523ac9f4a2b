/** Where a signed-in user can start. */
export type FirstRoute = 'EmailVerification' | 'OnboardingNameInput' | 'EnterpriseHubInvitation' | 'Main';

type Facts = {
  /** Of a screen that knows better, see `useInitialRouteStore` */
  override: FirstRoute | null;
  /** Nothing while the server has not told: that is neither yes nor no. */
  isEmailVerified: boolean | undefined;
  profileId: string;
  /** Accounts with a higher id have to verify their address first; nobody while it is no number. */
  countUsers: string;
  farmCount: number;
  /** Nothing while the server may still tell. */
  hasCompanyInvitation: boolean | undefined;
};

/** Nothing while a fact is missing that decides it. */
export function chooseFirstRoute(facts: Facts): FirstRoute | undefined {
  const mustVerify = facts.countUsers !== '' && Number(facts.profileId) > Number(facts.countUsers);
  if (facts.override) return facts.override;
  if (mustVerify && facts.isEmailVerified === undefined) return undefined;
  if (mustVerify && !facts.isEmailVerified) return 'EmailVerification';
  if (facts.farmCount === 0) return 'OnboardingNameInput';
  // A company's question is for those who have verified their address.
  if (facts.isEmailVerified === false || facts.hasCompanyInvitation === false) return 'Main';
  return facts.isEmailVerified && facts.hasCompanyInvitation ? 'EnterpriseHubInvitation' : undefined;
}
