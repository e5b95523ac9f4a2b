import type { ReactNode } from 'react';
import { AccountRoleEnum, JobReviewStatusEnum, JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { HarvestCountInSummary, HarvestLogSummary } from '@/farm/jobBlocks/HarvestSummary';
import { ReviewRequestButtons } from '@/farm/jobBlocks/ReviewRequestButtons';
import { JobWeather } from '@/farm/jobBlocks/weather/JobWeather';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { DateBlock, StartBlock, StatsBlock } from './blocks/dates';
import { NotesSummary } from './blocks/NotesSummary';
import {
  ApplicationRates,
  Assigned,
  Causes,
  CompletedBy,
  Consumption,
  Equipment,
  Fields,
  GrowthStages,
  Places,
  PlannedBy,
  Products,
  Seeds,
  SowingProducts,
  VerifiedBy,
} from './blocks/parts';
import type { Page } from './page';
import { AdvisorReviewButtons } from './review/AdvisorReviewButtons';

type Block = {
  name: string;
  /** Always, when absent */
  isShown?: (page: Page) => unknown;
  Block: (page: Page) => ReactNode;
};

const isDraft = ({ job }: Page) => job.jobStatus === JobStatusEnum.Draft;
const isSowing = ({ job }: Page) => job.jobType === JobTypeEnum.SowPlant;
const getTraits = ({ job }: Page) => JOB_TYPES[job.jobType];

/** Those who manage the farm read below who has completed it. A job whose worker has left is given to another one here. */
const isAssigneeShown = (page: Page) =>
  (page.job.assignedAccount || page.rights.canEdit) &&
  !isDraft(page) &&
  page.rights.isParticipant &&
  !(page.rights.canManageFarm && page.isDone);

/** The advisor who was asked has deleted his account: somebody else can be. */
const isForsaken = (review: Page['job']['review']) =>
  review?.status === JobReviewStatusEnum.Pending && !review.reviewer;

/** The whole page, from top to bottom. A line stands between the groups. */
const BLOCKS: Block[][] = [
  [
    { name: 'applicationRates', isShown: isSowing, Block: ApplicationRates },
    { name: 'consumption', isShown: (page) => getTraits(page).hasConsumption && !isSowing(page), Block: Consumption },
    {
      name: 'advisorReview',
      isShown: (page) => getTraits(page).hasReview && page.rights.isReviewer,
      Block: ({ job }) => <AdvisorReviewButtons job={job} review={job.review!} />,
    },
    {
      name: 'comments',
      isShown: ({ rights }) => rights.canSeeComments,
      Block: ({ job }) => <NotesSummary job={job} />,
    },
  ],
  [
    { name: 'date', Block: DateBlock },
    { name: 'start', isShown: (page) => getTraits(page).hasStartTime, Block: StartBlock },
    {
      name: 'stats',
      isShown: (page) =>
        page.isDone && (page.stats || page.tracks.loading) && page.job.jobType !== JobTypeEnum.Fertigate,
      Block: StatsBlock,
    },
  ],
  [{ name: 'weather', isShown: ({ isDone }) => isDone, Block: ({ job }) => <JobWeather weather={job.weather} /> }],
  [{ name: 'assigned', isShown: (page) => !isSowing(page) && isAssigneeShown(page), Block: Assigned }],
  [{ name: 'seeds', isShown: ({ job }) => job.sowPlant, Block: Seeds }],
  [
    { name: 'places', isShown: ({ job }) => job.multiLocationJobType, Block: Places },
    { name: 'fields', isShown: ({ job }) => job.jobType !== JobTypeEnum.MultiLocation, Block: Fields },
  ],
  [{ name: 'assigned', isShown: (page) => isSowing(page) && isAssigneeShown(page), Block: Assigned }],
  [{ name: 'sowPlantTreatments', isShown: ({ job }) => job.sowPlant && job.treatments?.length, Block: SowingProducts }],
  [
    {
      name: 'plannedBy',
      isShown: ({ author, rights }) => author?.accountRole === AccountRoleEnum.Advisor && !rights.isAuthor,
      Block: PlannedBy,
    },
    {
      name: 'verifiedBy',
      isShown: (page) => getTraits(page).hasReview && page.rights.canManageFarm && page.job.review?.reviewer,
      Block: VerifiedBy,
    },
    {
      name: 'completedBy',
      isShown: (page) => page.rights.canManageFarm && page.isDone && page.job.assignedAccount,
      Block: CompletedBy,
    },
  ],
  [
    {
      name: 'countIn',
      isShown: (page) => !isDraft(page) && page.rights.isParticipant && page.job.harvestJobType?.countingUnit,
      Block: ({ job }) => <HarvestCountInSummary countingUnit={job.harvestJobType!.countingUnit!} />,
    },
    {
      name: 'equipment',
      isShown: (page) =>
        !isDraft(page) && page.rights.isParticipant && getTraits(page).hasEquipment && !page.rights.isOwnWork,
      Block: Equipment,
    },
  ],
  [
    { name: 'causes', isShown: (page) => getTraits(page).hasCauses, Block: Causes },
    {
      name: 'products',
      isShown: (page) => getTraits(page).hasTreatments && page.job.treatments?.length,
      Block: Products,
    },
    {
      name: 'growthStages',
      isShown: (page) => getTraits(page).hasGrowthStages && page.job.bbchStages?.length,
      Block: GrowthStages,
    },
  ],
  [
    {
      name: 'harvestLog',
      isShown: ({ job, rights }) => job.harvestJobType && !rights.isAdvisor,
      Block: ({ job }) => <HarvestLogSummary jobId={job.id} harvestJobParam={job.harvestJobType!} />,
    },
  ],
  [
    {
      name: 'reviewRequest',
      isShown: (page) => getTraits(page).hasReview && page.rights.canManageFarm,
      Block: ({ job: { id, review } }) => (
        <ReviewRequestButtons
          jobId={id}
          reviewStatus={isForsaken(review) ? undefined : review?.status}
          reviewerId={review?.reviewer?.id}
        />
      ),
    },
  ],
];

/** What is left of the groups for this job and this viewer */
export const getShownBlocks = (page: Page): Block[][] =>
  BLOCKS.map((group) => group.filter(({ isShown }) => !isShown || isShown(page))).filter(({ length }) => length > 0);
