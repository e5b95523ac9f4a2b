import { JobTypeEnum } from '@/core/schema/enums';
import { TYPENAME_JOB } from '@/core/schema/typenames';
import { compareNames } from '@/i18n';
import { toggleId } from '@/ui/forms/options/options';
import { PREDEFINED_JOB_TYPES } from '../jobs/jobTypes';
import { isOtherWork, jobTypeToWorkType, translatedToRealWorkType, WorkTypeEnum } from './workTypes';

/** Something that hours can be spent on */
export type WorkLogOption = {
  internalId: string;
  workType: string;
  workTypeText: string;
  jobId: string | null;
  /** Where the job was */
  fieldIds: string[];
  /** What a job took, or what was stored. The others share what such ones leave. */
  minutes?: number;
};

/** One that was chosen, with its part of the time */
export type WorkLogEntry = WorkLogOption & { duration: number };

/** A work log as it is stored */
export type SavedWorkLog = { workType: string; duration: number; jobId: string | null };

/** A job has one name, whether it ran within the hours or not: they may be corrected after it was chosen. */
const getSavedId = ({ workType, jobId }: SavedWorkLog) =>
  jobId ? makeInternalId({ __typename: TYPENAME_JOB, id: jobId }) : `${WORK_LOG_ID_PREFIX_SAVED}-${workType}`;

// ---------------------------------------------------------------- options

const WORK_LOG_ID_PREFIX_JOB = 'job';
const WORK_LOG_ID_PREFIX_CUSTOM_JOB_TYPE = 'custom-job-type';
const WORK_LOG_ID_PREFIX_PREDEFINED_JOB_TYPE = 'predefined-job-type';
const WORK_LOG_ID_PREFIX_SAVED = 'saved';
const WORK_LOG_ID_OTHER = 'other';

/** Names an option after a predefined job type, a job, or one of the farm's own job types. */
function makeInternalId(source: JobTypeEnum | { __typename?: string; id: string }): string {
  if (typeof source === 'string') return `${WORK_LOG_ID_PREFIX_PREDEFINED_JOB_TYPE}-${source}`;
  const prefix = source.__typename === TYPENAME_JOB ? WORK_LOG_ID_PREFIX_JOB : WORK_LOG_ID_PREFIX_CUSTOM_JOB_TYPE;
  return `${prefix}-${source.id}`;
}

/** A completed job, with the minutes that it took */
export type WorkLogJob = {
  id: string;
  jobType: JobTypeEnum;
  customJobType: { id: string; name: string } | null;
  minutes: number;
  fieldIds: string[];
};

type Sources = {
  jobs: readonly WorkLogJob[];
  customJobTypes: readonly { id: string; name: string }[];
  /** Those of the timesheet that is being edited */
  saved?: readonly SavedWorkLog[];
  /** It stays on offer when the jobs are others by now: of several people, for whom it was chosen, one is left. */
  chosenIds?: readonly string[];
  getWorkTypeName: (workType: string) => string;
  getJobTypeName: (jobType: JobTypeEnum) => string;
};

const WITHOUT_JOB = { jobId: null, fieldIds: [] };

/** Jobs of the day, then "Other", the usual work and the farm's own, without what the jobs stand for already */
function makeUsualOptions(sources: Sources): WorkLogOption[] {
  const { jobs, customJobTypes, chosenIds = [], getWorkTypeName, getJobTypeName } = sources;
  const toOption = (internalId: string, workType: string): WorkLogOption => ({
    internalId,
    workType,
    workTypeText: getWorkTypeName(workType),
    ...WITHOUT_JOB,
  });
  const isChosen = (source: Parameters<typeof makeInternalId>[0]) => chosenIds.includes(makeInternalId(source));
  const isJobOf = (jobType: JobTypeEnum) => jobs.some((job) => !job.customJobType && job.jobType === jobType);
  const isJobOfOwn = (typeId: string) => jobs.some(({ customJobType }) => customJobType?.id === typeId);
  return [
    ...jobs.map(({ id, jobType, customJobType, minutes, fieldIds }) => ({
      internalId: makeInternalId({ __typename: TYPENAME_JOB, id }),
      workType: jobTypeToWorkType({ jobType, customJobType }),
      workTypeText: customJobType?.name ?? getJobTypeName(jobType),
      jobId: id,
      fieldIds,
      minutes,
    })),
    toOption(WORK_LOG_ID_OTHER, WorkTypeEnum.Other),
    ...PREDEFINED_JOB_TYPES.map((jobType) => ({ jobType, workType: jobTypeToWorkType({ jobType }) }))
      .filter(({ jobType, workType }) => workType !== WorkTypeEnum.Other && (!isJobOf(jobType) || isChosen(jobType)))
      .map(({ jobType, workType }) => toOption(makeInternalId(jobType), workType)),
    ...customJobTypes
      .filter(({ id, name }) => !isOtherWork(name) && (!isJobOfOwn(id) || isChosen({ id })))
      .map(({ id, name }) => toOption(makeInternalId({ id }), name))
      .sort((a, b) => compareNames(a.workType, b.workType)),
  ];
}

/** The option that says the same as a stored work log */
const findOption = (options: readonly WorkLogOption[], { jobId, workType }: SavedWorkLog) =>
  jobId
    ? options.find((option) => option.jobId === jobId)
    : options.find((option) => !option.jobId && option.workType === translatedToRealWorkType(workType));

/**
 * All that hours can be spent on. Stored work that is not among it by now, such as a deleted job type, keeps an option of
 * its own: else a correction would give its minutes to something else.
 */
export function makeWorkLogOptions(sources: Sources): WorkLogOption[] {
  const options = makeUsualOptions(sources);
  const missing = (sources.saved ?? [])
    .filter((log) => !findOption(options, log))
    .map((log) => ({
      internalId: getSavedId(log),
      workType: log.workType,
      workTypeText: sources.getWorkTypeName(log.workType),
      jobId: log.jobId,
      fieldIds: [],
      minutes: log.duration,
    }));
  const jobCount = sources.jobs.length;
  return [...options.slice(0, jobCount), ...missing, ...options.slice(jobCount)];
}

// ---------------------------------------------------------------- choice

const isJob = ({ minutes }: WorkLogOption): boolean => minutes !== undefined;

/**
 * What is chosen until the user chooses: what was stored, or else all jobs of the day and "Other" for the rest. The jobs are
 * those of one person: hours of others have not been spent on them.
 */
export function getFirstWorkLogs(
  options: readonly WorkLogOption[],
  saved?: readonly SavedWorkLog[],
  areOwnJobs = true,
): string[] {
  if (!saved)
    return options
      .filter((option) => (areOwnJobs && isJob(option)) || option.internalId === WORK_LOG_ID_OTHER)
      .map(getId);
  const ids = saved.map((log) => findOption(options, log)?.internalId ?? getSavedId(log));
  return [...new Set(ids)];
}

const getId = ({ internalId }: WorkLogOption): string => internalId;

export type WorkLogChoice = {
  ids: string[];
  /** "Other" was chosen without the user, and has given way to the first work that he chose. */
  hasOtherLeft?: boolean;
};

/** Whatever the jobs leave of the time has been spent on something: jobs alone bring "Other" along. */
export function toggleWorkLog(
  options: readonly WorkLogOption[],
  { ids, hasOtherLeft = false }: WorkLogChoice,
  id: string,
): WorkLogChoice {
  const shareRest = (chosen: readonly string[]) =>
    options.filter((option) => !isJob(option) && chosen.includes(option.internalId)).map(getId);
  const toggled = toggleId(ids, id);
  const sharing = shareRest(toggled);
  if (sharing.length === 0) {
    if (shareRest(ids).includes(id)) return { ids, hasOtherLeft }; // the last one stays
    return { ids: [...toggled, WORK_LOG_ID_OTHER], hasOtherLeft };
  }
  if (hasOtherLeft || sharing.length !== 2 || !sharing.includes(WORK_LOG_ID_OTHER))
    return { ids: toggled, hasOtherLeft };
  return { ids: toggled.filter((chosen) => chosen !== WORK_LOG_ID_OTHER), hasOtherLeft: true };
}

// ---------------------------------------------------------------- minutes

/** Scales minutes down until they fit into a total, to the minute. What fits stays as it is. */
export function equalizeWorkLogsDuration<Log extends { duration: number }>(
  workLogs: readonly Log[],
  totalTime: number,
): readonly Log[] {
  const sum = (logs: readonly Log[]) => logs.reduce((total, { duration }) => total + duration, 0);
  const before = sum(workLogs);
  if (before <= totalTime) return workLogs;
  const scaled = workLogs.map((log) => ({ ...log, duration: Math.round((log.duration * totalTime) / before) }));
  const [first, ...others] = scaled;
  return first ? [{ ...first, duration: first.duration + totalTime - sum(scaled) }, ...others] : scaled;
}

/** Divides the time: jobs have their own minutes, as far as all of them fit, and the others share the rest. */
export function shareTime(options: readonly WorkLogOption[], ids: readonly string[], totalTime: number) {
  const jobs = equalizeWorkLogsDuration(
    options.flatMap((option) => (option.minutes === undefined ? [] : { ...option, duration: option.minutes })),
    totalTime,
  );
  const isChosen = ({ internalId }: WorkLogOption) => ids.includes(internalId);
  const chosenJobs = jobs.filter(isChosen);
  const rest = totalTime - chosenJobs.reduce((sum, { duration }) => sum + duration, 0);
  const sharing = options.filter((option) => !isJob(option) && isChosen(option));
  const share = Math.round(rest / sharing.length);
  const entries: WorkLogEntry[] = [...chosenJobs, ...sharing.map((option) => ({ ...option, duration: share }))];
  return { jobs, rest, entries };
}

export const makeWorkLogInput = (workLogs: readonly Pick<WorkLogEntry, 'workType' | 'duration' | 'jobId'>[]) =>
  workLogs.map(({ workType, duration, jobId }) => ({ workType, duration, jobId }));
