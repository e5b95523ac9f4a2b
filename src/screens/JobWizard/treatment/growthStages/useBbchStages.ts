import { useApolloClient } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import type * as Api from '@/core/graphql/api';
import { GET_BBCH_STAGES } from '@/farm/jobs/graphql/documents';
import { useIntl } from '@/i18n';

export type BbchStage = Api.GetBbchStagesQuery['bbchStages'][number];

type Answer = { key: string; stages?: Record<string, readonly BbchStage[]>; error?: unknown };

/** The growth stages of several crops, by the ids of their categories. Undefined until all are there. */
export function useBbchStages(categoryIds: readonly string[]) {
  const client = useApolloClient();
  const { currentLocale: locale } = useIntl();
  const key = [locale, ...categoryIds].join(' ');
  const [answers, setAnswers] = useState<Record<string, Answer>>({}); // that of other crops may come late
  const hold = (answer: Answer) => setAnswers((held) => ({ ...held, [answer.key]: answer }));

  const read = async (): Promise<Answer> => {
    try {
      const answers = categoryIds.map(async (categoryId) => {
        const { data } = await client.query({ query: GET_BBCH_STAGES, variables: { categoryId, locale } });
        return [categoryId, data?.bbchStages ?? []] as const;
      });
      return { key, stages: Object.fromEntries(await Promise.all(answers)) };
    } catch (error) {
      return { key, error };
    }
  };
  useEffect(() => void read().then(hold), [key]);
  const { stages, error } = answers[key] ?? {};
  return { stages, error, retry: async () => hold(await read()) };
}
