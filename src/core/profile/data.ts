import { useMutation, useQuery } from '@apollo/client/react';
import { use, useEffect } from 'react';
import { normalizeAppLocale, useIntl, useLocaleUpdater } from '@/i18n';
import { firstLetterToUpperCase } from '@/lib/text';
import { noop } from '@/lib/values';
import type * as Api from '../graphql/api';
import { inTurn } from '../graphql/inTurn';
import { AS_IT_IS_NOW } from '../graphql/useEditedRecord';
import { IpGeolocationContext } from '../ipRegion';
import { AccountRoleEnum } from '../schema/enums';
import type { UploadFile } from '../graphql/uploads';
import {
  DELETE_ACCOUNT,
  GET_PROFILE,
  IS_EMAIL_VERIFIED,
  SEND_EMAIL_VERIFICATION,
  UPDATE_PROFILE,
  UPLOAD_PROFILE_IMAGE,
} from './documents';
import { ProfileContext, useProfile, type Profile } from './ProfileProvider';

/** The profile as a change of it is sent: lay the changed fields over it. */
export const makeProfileInput = ({
  email,
  firstName,
  lastName,
  mobilePhone,
  locale,
  personalId,
  validPersonalId,
}: Profile): Api.AccountInput => ({
  email,
  firstName,
  lastName,
  mobilePhone,
  locale,
  personalId,
  validPersonalId,
});

/** Changes some members of the profile, and sends the others as they are by then: he may have changed them on his phone. */
export function useUpdateProfile() {
  const [update, { client }] = useMutation(UPDATE_PROFILE);
  return (changes: Api.AccountInput) =>
    inTurn('profile', async () => {
      const { data } = await client.query({ query: GET_PROFILE, ...AS_IT_IS_NOW });
      return update({ variables: { input: { ...(data?.profile && makeProfileInput(data.profile)), ...changes } } });
    });
}

export function useUploadProfileImage() {
  const [upload] = useMutation(UPLOAD_PROFILE_IMAGE);
  return (file: UploadFile) => upload({ variables: { file } });
}

/** Afterwards the caller signs out: nobody knows him any more. */
export const useDeleteAccount = () => useMutation(DELETE_ACCOUNT)[0];

/**
 * The language kept in the profile wins over the device's. A profile without one gets the language that the app
 * started in.
 */
export function useSyncUserLocale(): void {
  const profile = use(ProfileContext);
  const { currentLocale } = useIntl();
  const switchLocale = useLocaleUpdater();
  const updateProfile = useUpdateProfile();
  useEffect(() => {
    if (!profile) return;
    if (profile.locale) void switchLocale(normalizeAppLocale(profile.locale));
    else updateProfile({ locale: currentLocale }).catch(noop);
  }, [profile, currentLocale, switchLocale]);
}

export const useIsEmailVerified = (options: { skip?: boolean } = {}) => useQuery(IS_EMAIL_VERIFIED, options);

export const useSendEmailVerification = () => useMutation(SEND_EMAIL_VERIFICATION);

/** The role's name for analytics. */
export const getRoleTrait = (role: AccountRoleEnum): string =>
  role === AccountRoleEnum.Driver ? 'Crew' : firstLetterToUpperCase(role.toLowerCase());

/** How the marketing service knows the user. */
export const useProfileTraits = () => {
  const { firstName, lastName, email, locale } = useProfile();
  return {
    firstName: firstName ?? undefined,
    lastName: lastName ?? undefined,
    email: email ?? undefined,
    locale: locale ?? undefined,
    country: use(IpGeolocationContext).country,
  };
};
