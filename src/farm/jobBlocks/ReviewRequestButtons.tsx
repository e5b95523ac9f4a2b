import { StyleSheet, View } from 'react-native';
import { JobReviewStatusEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ContactEmergencyIcon } from '@/ui/icons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLUE, COLOR_GREEN, COLOR_MAIN } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

type ReviewRequestButtonsProps = {
  jobId?: string;
  reviewStatus?: JobReviewStatusEnum | null;
  /** Who was asked so far */
  reviewerId?: string;
  /** Both belong to a job that is still being written: its advisor is asked once it is there. */
  previewReviewerId?: string;
  setPreviewReviewerId?: (id: string) => void;
};

/** Asks an advisor to look a spraying over, or tells how that stands. */
export function ReviewRequestButtons({
  jobId,
  reviewStatus,
  reviewerId,
  previewReviewerId,
  setPreviewReviewerId,
}: ReviewRequestButtonsProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const pending = t('jobs.requestReview.advisorReviewPending');
  const request = t('jobs.requestReview.buttons.requestReview');

  if (setPreviewReviewerId)
    return (
      <ReviewRow
        text={previewReviewerId ? pending : request}
        onPress={() =>
          navigation.navigate('RequestReview', { setReviewerId: setPreviewReviewerId, reviewerId: previewReviewerId })
        }
      />
    );
  if (reviewStatus === JobReviewStatusEnum.Pending) return <ReviewRow text={pending} color={COLOR_BLUE} />;
  if (reviewStatus === JobReviewStatusEnum.Approved)
    return <ReviewRow text={t('jobs.requestReview.advisorReviewApproved')} color={COLOR_GREEN} />;
  const isDeclined = reviewStatus === JobReviewStatusEnum.ChangesRequested;
  return (
    <ReviewRow
      text={isDeclined ? t('jobs.requestReview.buttons.requestNewReview') : request}
      onPress={() => jobId && navigation.navigate('EditRequestReview', { jobId, reviewerId })}
    />
  );
}

type ReviewRowProps = { text: string; color?: string; onPress?: () => void };

function ReviewRow({ text, color = COLOR_MAIN, onPress }: ReviewRowProps) {
  const Row = onPress ? Touchable : View;
  return (
    <Row onPress={onPress} style={styles.row}>
      <ContactEmergencyIcon width={20} height={20} color={color} />
      <AppText weight="bold" style={[styles.text, { color }]}>
        {text}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 56, paddingHorizontal: 16 },
  text: { flexShrink: 1, fontSize: 16, lineHeight: 22 },
});
