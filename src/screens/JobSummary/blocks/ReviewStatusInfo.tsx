import { StyleSheet, View } from 'react-native';
import { JobReviewStatusEnum } from '@/core/schema/enums';
import { ReviewStatusPick } from '@/farm/jobs/ReviewStatusPick';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';

const REVIEW_STATUS_TEXT: Record<JobReviewStatusEnum, TextKey> = {
  [JobReviewStatusEnum.Pending]: 'filters.reviewStatus.pending',
  [JobReviewStatusEnum.Approved]: 'filters.reviewStatus.approved',
  [JobReviewStatusEnum.ChangesRequested]: 'filters.reviewStatus.changesRequested',
};

type ReviewStatusInfoProps = {
  status: JobReviewStatusEnum;
  /** The changes that he recommends */
  comment?: string | null;
};

/** What an advisor says of a spraying, under his name */
export function ReviewStatusInfo({ status, comment }: ReviewStatusInfoProps) {
  const { t } = useIntl();
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <ReviewStatusPick status={status} />
        <AppText style={styles.text}>{t(REVIEW_STATUS_TEXT[status])}</AppText>
      </View>
      {!!comment && <AppText style={styles.text}>{comment}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 4, marginTop: 4, marginLeft: 32 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontSize: 14, lineHeight: 20 },
});
