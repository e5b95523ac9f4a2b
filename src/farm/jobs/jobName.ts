import type * as Api from '@/core/graphql/api';
import type { Translate } from '@/i18n';

type NamedJob = Pick<Api.JobFragment, 'jobType'> & {
  customJobType?: { name: string } | null;
  fields?: readonly { name?: string | null }[] | null;
};

/** For whoever hears of a job while he is at something else: "Spray, Utsikten" */
export const getJobName = ({ jobType, customJobType, fields }: NamedJob, t: Translate): string =>
  [customJobType?.name ?? t(`jobs.types.${jobType}`), ...(fields ?? []).map(({ name }) => name)].join(', ');
