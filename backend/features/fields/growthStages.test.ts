import { expect, test } from 'vitest';
import { openJobs } from '../../testing/openJobs';

const STAGES = `query ($id: ID!, $locale: String) {
  bbchStages(categoryId: $id) { id bbchCode groupCode name(locale: $locale) }
}`;
const JOB = `query ($farm: ID!, $id: ID!) {
  job(locationId: $farm, id: $id) { bbchStages { category { name } bbchStage { bbchCode name(locale: "de") } } }
}`;

test.each([
  ['nb', 'Full blomstring'],
  ['nn', 'Full blomstring'],
  ['es', 'Plena floración'],
  ['fr', 'Full flowering'],
  [null, 'Full flowering'],
])('growth stages in %s', async (locale, name) => {
  const { bbchStages } = await openJobs().ask(STAGES, { id: 'global-apple', locale });
  expect(bbchStages).toContainEqual({ id: 'tree-65', bbchCode: 65, groupCode: 6, name });
  const codes = bbchStages.map(({ bbchCode }: { bbchCode: number }) => bbchCode);
  expect(codes).toEqual([...new Set(codes)].toSorted((a, b) => Number(a) - Number(b)));
});

test('a job tells one stage of each of its crops', async () => {
  const { createJob, ask, farm } = openJobs();
  const stage = (categoryId: string, bbchStageId: string) => ({ categoryId, bbchStageId });
  const create = (...bbchStages: ReturnType<typeof stage>[]) => createJob({ jobType: 'SPRAYING', bbchStages });
  const { id } = await create(stage('global-apple', 'tree-65'), stage('global-wheat', 'cereal-39'));
  expect((await ask(JOB, { farm, id })).job.bbchStages).toMatchObject([
    { category: { name: 'Apple' }, bbchStage: { bbchCode: 65, name: 'Vollblüte' } },
    { category: { name: 'Wheat' }, bbchStage: { bbchCode: 39 } },
  ]);
  await expect(create(stage('global-apple', 'tree-65'), stage('global-apple', 'tree-69'))).rejects.toThrow(
    'one growth',
  );
  await expect(create(stage('global-grassland', 'tree-65'))).rejects.toThrow('one growth');
});
