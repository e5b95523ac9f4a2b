import { useSave } from '@/core/graphql/useSave';
import { useProfile, useUpdateProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { EmailItem } from './EmailItem';
import type { SubmitChange } from './logic';
import { UserInfoItem } from './UserInfoItem';
import { UserLocaleItem } from './UserLocaleItem';
import { UserPlantProtectionCertificateItem } from './UserPlantProtectionCertificateItem';

/** A row for each thing that is known of the user. While one of them is being saved, the others wait. */
export function UserInfo() {
  const { t } = useIntl();
  const profile = useProfile();
  const updateProfile = useUpdateProfile();
  const { saving, save } = useSave();
  const submit: SubmitChange = (changes, close) =>
    void save(() => updateProfile(changes), 'errors.updateProfile.message', close);
  const row = { disabled: saving, onSubmit: submit };
  return (
    <>
      <UserInfoItem
        {...row}
        label={t('profile.personalInformation.firstName')}
        keyValue="firstName"
        value={profile.firstName ?? ''}
      />
      <UserInfoItem
        {...row}
        label={t('profile.personalInformation.lastName')}
        keyValue="lastName"
        value={profile.lastName ?? ''}
      />
      <UserInfoItem
        {...row}
        label={t('profile.personalInformation.phone')}
        keyValue="mobilePhone"
        value={profile.mobilePhone ?? ''}
        keyboardType="phone-pad"
      />
      <UserLocaleItem {...row} value={profile.locale} />
      <EmailItem email={profile.email ?? ''} />
      <UserPlantProtectionCertificateItem {...row} plantProtectionCertificate={profile.plantProtectionCertificate} />
    </>
  );
}
