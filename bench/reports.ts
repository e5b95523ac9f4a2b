import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { FARMS } from '../backend/features/farms';
import { MAILS } from '../backend/outbox';
import { startServer } from '../backend/server';
import { signIn } from '../backend/testing/signIn';
import { report, reportAmount } from './browser.ts';

const JOB_COUNT = 10_000;
const JOBS = `query ($farm: ID!) {
  getJobs(locationId: $farm, pageInput: { offset: 0, limit: 20 }) {
    content { id fields { id name geometry { x y } } treatments { id } jobConsumption { __typename } }
  }
}`;
const REQUEST = `mutation ($farm: ID!, $input: SprayReportInput!) {
  requestSprayReportEmail(locationId: $farm, format: PDF, email: "office@farm.example", input: $input)
}`;
const DECADES = { dateFrom: '1950-01-01T00:00:00Z', dateTo: '2150-01-01T00:00:00Z' };

const average = (times: number[]) => times.reduce((sum, time) => sum + time, 0) / times.length;

/** Somebody has every job of a large farm written into a report. Meanwhile a colleague looks at the list of jobs. */
export async function benchReports(): Promise<void> {
  const dataDir = mkdtempSync(join(tmpdir(), 'tillora-'));
  const server = await startServer({ dataDir, jobCount: JOB_COUNT });
  const { accessToken } = await signIn(server.url, 'farmer@tillora.example');
  const farm = server.store.find(FARMS)[0].id;
  const ask = async (query: string, variables = {}) => {
    const start = performance.now();
    const headers = { authorization: `Bearer ${accessToken}`, 'content-type': 'application/json' };
    const body = JSON.stringify({ query, variables: { farm, ...variables } });
    const answer = await fetch(`${server.url}/graphql`, { method: 'POST', headers, body });
    const { errors } = (await answer.json()) as { errors?: unknown };
    if (errors) throw new Error(JSON.stringify(errors));
    return performance.now() - start;
  };
  /** Times of answers until something holds */
  const watch = async (hasEnded: (count: number) => boolean) => {
    const times: number[] = [];
    while (!hasEnded(times.length)) times.push(await ask(JOBS));
    return times;
  };
  await watch((count) => count >= 50); // the first answers take longer
  const quiet = await watch((count) => count >= 200);
  const known = server.store.find(MAILS).length;
  const start = performance.now();
  await ask(REQUEST, { input: DECADES });
  const busy = await watch(() => server.store.find(MAILS).length > known);
  if (!server.store.find(MAILS).at(-1)!.link) throw new Error('The report was not written');
  reportAmount(`A report on ${JOB_COUNT} jobs`, (performance.now() - start) / 1000, 's', 120);
  const quietAgain = await watch((count) => count >= 200);
  report('An answer while it is written', average(busy), average([...quiet, ...quietAgain]), 1.3);
  await server.close();
  rmSync(dataDir, { recursive: true });
}
