import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { JobStatusEnum } from '@/core/schema/enums';
import { useJobBasedOnRole } from '@/farm/jobs/data';
import { ComputeJobConsumption } from '@/farm/tankMix/ComputeJobConsumption';
import { JobConsumptionTable } from '@/farm/tankMix/JobConsumptionTable';
import { useIntl } from '@/i18n';
import { OutlinedButton } from '@/ui/controls/buttons';
import { AppHeader } from '@/ui/headers/AppHeader';
import { CameraIcon } from '@/ui/icons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { ChatComment } from '@/ui/people/comments';
import { LocationImage } from '@/ui/photos/LocationImage';
import { COLOR_BLACK_12, COLOR_MAIN } from '@/ui/theme';
import { DOSE_LASTS_MS } from '../page';
import { useImageControls } from './useImageControls';

/** For whoever fills the tank: how much of what goes in. A saved job also keeps photos of the batch numbers. */
export function SprayCalculatorScreen({ route }: ScreenProps<'SprayCalculator'> | ScreenProps<'SprayCalculatorModal'>) {
  const { t } = useIntl();
  const { id: jobId = '', jobInput, jobComment, productsImages } = route.params;
  // Somebody may have corrected the dose since the screen below was read.
  const { job, refetch } = useJobBasedOnRole(jobId);
  useKeepFresh(async () => jobId && refetch(), {
    everyMs: job?.jobStatus === JobStatusEnum.Completed ? undefined : DOSE_LASTS_MS,
  });
  const jobConsumption = job?.jobConsumption ?? route.params.jobConsumption;
  const [readBefore, setReadBefore] = useState(jobConsumption);
  if (!readBefore && jobConsumption) setReadBefore(jobConsumption);
  const { id: ownId } = useProfile();
  const { canManageFarm } = useLocationPermissions();
  const { images, pickImages, deleteImage, sendAgain } = useImageControls(jobId, productsImages);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('jobs.jobSummary.sprayCalculator.title')} modal={route.name === 'SprayCalculatorModal'} />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
        {jobConsumption ? (
          <JobConsumptionTable
            jobConsumption={jobConsumption}
            readBefore={readBefore ?? undefined}
            adjusted={job}
            withSeparators
          />
        ) : (
          jobInput && <ComputeJobConsumption jobInput={jobInput} withSeparators />
        )}
        {jobComment && (
          <ChatComment
            author={jobComment.account ?? { id: '' }}
            currentUserId={ownId}
            text={jobComment.note ?? ''}
            linkedToNext={false}
          />
        )}
        {images.map((image) => (
          <LocationImage
            key={image.localId}
            image={image}
            // Only farmers and managers remove what others have added. What the server doesn't have yet is one's own.
            removable={canManageFarm || image.remoteImage?.isOwn !== false}
            confirmBeforeRemove
            onImageRemove={deleteImage}
            onSendAgain={sendAgain}
          />
        ))}
      </ScrollView>
      {jobId && (
        <View style={styles.footer}>
          <OutlinedButton prepend={<CameraIcon color={COLOR_MAIN} />} onPress={pickImages} style={styles.add}>
            {t('jobs.jobSummary.sprayCalculator.addPhoto')}
          </OutlinedButton>
        </View>
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  footer: { alignItems: 'center', padding: 16, borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
  add: { gap: 8, minHeight: 44, borderRadius: 22, marginRight: 0 },
});
