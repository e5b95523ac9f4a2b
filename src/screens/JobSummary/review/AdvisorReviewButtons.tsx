import { StyleSheet, View } from 'react-native';
import { changeLatest } from '@/core/graphql/changeLatest';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { JobReviewStatusEnum } from '@/core/schema/enums';
import { useApproveJobReview } from '@/farm/jobs/changes';
import { type Job, useReadJob } from '@/farm/jobs/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FooterButton } from '@/ui/controls/footerButtons';
import { Divider } from '@/ui/layout';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { COLOR_GREEN, COLOR_MAIN } from '@/ui/theme';
import { RecommendedChangesModal } from './RecommendedChangesModal';

type AdvisorReviewButtonsProps = { job: Job; review: NonNullable<Job['review']> };

/** What a verdict is about */
const getReviewed = ({ fields, treatments, equipment, adjustedWaterPercentage }: Job): string =>
  JSON.stringify([
    fields?.map(({ id }) => id).sort(),
    treatments?.map(({ originalProduct, amount, unit }) => [originalProduct?.id, amount, unit]),
    equipment?.rate,
    adjustedWaterPercentage,
  ]);

/** Where the advisor who was asked gives his verdict, and what it was */
export function AdvisorReviewButtons({ job, review: { status, comment } }: AdvisorReviewButtonsProps) {
  const { t } = useIntl();
  const changes = useModalControls();
  const approveReview = useApproveJobReview();
  const readJob = useReadJob();
  const { save, saving } = useSave();
  const approve = () =>
    changeLatest(
      () => readJob(job.id), // the page shows it from now on
      async (latest) => {
        if (getReviewed(latest) !== getReviewed(job)) throw new OvertakenError();
        await approveReview({ jobId: job.id });
      },
    );
  const isDeclined = status === JobReviewStatusEnum.ChangesRequested;
  return (
    <>
      <View style={styles.box}>
        {status === JobReviewStatusEnum.Pending ? (
          <>
            <FooterButton busy={saving} onPress={() => save(approve, 'errors.acceptReview.message')}>
              {t('jobs.requestReview.buttons.approve')}
            </FooterButton>
            <FooterButton secondary disabled={saving} onPress={changes.open}>
              {t('jobs.requestReview.buttons.decline')}
            </FooterButton>
          </>
        ) : (
          <>
            <AppText weight="bold" style={[styles.verdict, { color: isDeclined ? COLOR_MAIN : COLOR_GREEN }]}>
              {t(isDeclined ? 'jobs.requestReview.changesRequested' : 'jobs.requestReview.approved')}
            </AppText>
            {!!comment && <AppText style={styles.comment}>{comment}</AppText>}
          </>
        )}
      </View>
      <Divider />
      <RecommendedChangesModal jobId={job.id} visible={changes.visible} closeRecommendedChangesModal={changes.close} />
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, padding: 16 },
  verdict: { fontSize: 18, textAlign: 'center' },
  comment: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
