import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { JobReviewStatusEnum } from '@/core/schema/enums';
import {
  CheckCircleIcon,
  CheckmarkSmallIcon,
  CloseCircleIcon,
  CloseIcon,
  PendingCircleIcon,
  PendingIcon,
} from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_BLUE, COLOR_LIGHT_GREEN, COLOR_LIGHT_RED } from '@/ui/theme';

type ReviewIcons = Record<JobReviewStatusEnum, ReactElement>;

const REVIEW_STATUS_ICON: ReviewIcons = {
  [JobReviewStatusEnum.ChangesRequested]: <CloseIcon width={11} height={11} strokeWidth={3} color={COLOR_BLACK_60} />,
  [JobReviewStatusEnum.Pending]: <PendingIcon color={COLOR_BLACK_60} />,
  [JobReviewStatusEnum.Approved]: <CheckmarkSmallIcon color={COLOR_BLACK_60} />,
};

const REVIEW_STATUS_CIRCLE_ICON: ReviewIcons = {
  [JobReviewStatusEnum.ChangesRequested]: <CloseCircleIcon color={COLOR_LIGHT_RED} />,
  [JobReviewStatusEnum.Pending]: <PendingCircleIcon color={COLOR_BLUE} />,
  [JobReviewStatusEnum.Approved]: <CheckCircleIcon color={COLOR_LIGHT_GREEN} />,
};

/** How an advisor's review of a job stands */
export const ReviewStatusPick = ({
  status,
  isCircleIcon = false,
}: {
  status: JobReviewStatusEnum;
  isCircleIcon?: boolean;
}) => (
  <CenterView style={styles.box}>{(isCircleIcon ? REVIEW_STATUS_CIRCLE_ICON : REVIEW_STATUS_ICON)[status]}</CenterView>
);

const styles = StyleSheet.create({ box: { width: 24, height: 24 } });
