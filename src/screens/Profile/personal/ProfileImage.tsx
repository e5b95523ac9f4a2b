import { StyleSheet } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { useProfile, useUploadProfileImage } from '@/core/profile';
import { useIntl } from '@/i18n';
import { pickPhotos } from '@/platform/photos';
import { fitPhoto } from '@/platform/photos/compressPhoto';
import { AppText } from '@/ui/AppText';
import { Spinner } from '@/ui/feedback/Spinner';
import { CenterView } from '@/ui/layout';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_MAIN } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

/** Of its longer side; it is shown small everywhere. */
const MOST_PIXELS = 400;

/** The user's picture. A press chooses another one. */
export function ProfileImage() {
  const { t } = useIntl();
  const profile = useProfile();
  const upload = useUploadProfileImage();
  const { saving, save } = useSave();
  const choose = async () => {
    const [photo] = await pickPhotos('gallery');
    if (photo) void save(async () => upload(await fitPhoto(photo, MOST_PIXELS)), 'errors.updateProfile.message');
  };
  if (saving)
    return (
      <CenterView style={styles.place}>
        <Spinner color={COLOR_MAIN} />
        <AppText>{t('labels.loading')}</AppText>
      </CenterView>
    );
  return (
    <CenterView style={styles.place}>
      <Touchable onPress={choose} hitSlop={hitSlop(15, 50)} style={styles.button}>
        <UserPic user={profile} size={68} />
        <AppText style={styles.label}>
          {t(`profile.personalInformation.${profile.profileImage ? 'updateImage' : 'addImage'}`)}
        </AppText>
      </Touchable>
    </CenterView>
  );
}

const styles = StyleSheet.create({
  place: { gap: 8, minHeight: 132 },
  button: { alignItems: 'center', gap: 8 },
  label: { fontSize: 14, color: COLOR_MAIN },
});
