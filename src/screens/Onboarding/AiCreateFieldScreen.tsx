import { StyleSheet, View } from 'react-native';
import poster from '../../../assets/images/field-tutorial.jpg';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FIELD_TUTORIAL_VIDEO } from '@/platform/settings';
import { AppText } from '@/ui/AppText';
import { getFieldsMapRegion } from '@/ui/fieldsMapRegion';
import { TapToPlayVideo } from '@/ui/media/TapToPlayVideo';
import { OnboardingStep } from './OnboardingStep';

/** Shows the owner of a new farm how to draw its first field. */
export function AiCreateFieldScreen({ navigation }: ScreenProps<'AiCreateField'>) {
  const { t } = useIntl();
  const openMap = () => navigation.navigate('DrawField', { mapRegion: getFieldsMapRegion(navigation.getState()) });
  return (
    <OnboardingStep
      title={t('onboarding.aiAddField.title')}
      nextLabel={t('onboarding.aiAddField.button')}
      onNext={openMap}
    >
      <AppText style={styles.description}>{t('onboarding.aiAddField.description')}</AppText>
      <View style={styles.video}>
        <TapToPlayVideo uri={FIELD_TUTORIAL_VIDEO} poster={poster} fillMode="contain" />
      </View>
    </OnboardingStep>
  );
}

const styles = StyleSheet.create({
  description: { marginTop: -16, marginBottom: 24, fontSize: 16, lineHeight: 24 },
  video: { width: '100%', maxWidth: 360, alignSelf: 'center' },
});
