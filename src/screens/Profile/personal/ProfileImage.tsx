import { useSave } from '@/core/graphql/useSave';
import { useProfile, useUploadProfileImage } from '@/core/profile';
import { useIntl } from '@/i18n';
import { UserPic } from '@/ui/people/UserPic';
import { PictureButton } from '@/ui/photos/PictureButton';

/** The user's picture. A press chooses another one. */
export function ProfileImage() {
  const { t } = useIntl();
  const profile = useProfile();
  const upload = useUploadProfileImage();
  const { saving, save } = useSave();
  return (
    <PictureButton
      label={t(`profile.personalInformation.${profile.profileImage ? 'updateImage' : 'addImage'}`)}
      busy={saving}
      onPick={(photo) => void save(async () => upload(await photo), 'errors.updateProfile.message')}
    >
      <UserPic user={profile} size={68} />
    </PictureButton>
  );
}
