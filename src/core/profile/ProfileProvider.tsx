import { useQuery } from '@apollo/client/react';
import { createContext, useContext, type ReactNode } from 'react';
import { useIntl } from '@/i18n';
import { StartLoader } from '../auth/StartLoader';
import type * as Api from '../graphql/api';
import { GET_PROFILE } from './documents';

export type Profile = Api.GetProfileQuery['profile'];

export const ProfileContext = createContext<Profile | undefined>(undefined);

export function useProfile(): Profile {
  const profile = useContext(ProfileContext);
  if (!profile) throw new Error('No data in ProfileContext');
  return profile;
}

/** Nothing below is shown without the signed-in user's account. */
export function ProfileProvider({ children }: { children: ReactNode }) {
  const { t } = useIntl();
  const { data, previousData, error, refetch } = useQuery(GET_PROFILE);
  const profile = (data ?? previousData)?.profile;
  if (!profile) return <StartLoader title={t('profile.loadingText')} error={error} onRetry={refetch} />;
  return <ProfileContext value={profile}>{children}</ProfileContext>;
}
