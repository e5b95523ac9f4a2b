import { print } from 'graphql';
import { noop, wait } from '@/lib/values';
import { mayBeEnded, onAppStateChange } from '@/platform/appState';
import { keptFiles } from '@/platform/files';
import { quietMoment } from '@/platform/quietMoment';
import { atSignOut } from '../auth/atSignOut';
import { readOwner } from '../auth/idToken';
import { GET_LOCATIONS } from '../currentFarm/documents';
import { changeFiles, type KeptAnswer, readRegister, removeFiles, writeRegister } from './answerFiles';
import { cache } from './cache';
import { getAnswerTime } from './outdated';
import type { Question } from './pageReader';
import { newRecordKey } from './recordKeys';

/**
 * What a driver needs to open the app in a dead spot and to go on with his job. Keys, prices and wages stay out of it. Of a
 * question whose selection changes, the next version finds no answer there: whoever first starts that in a dead spot has none.
 */
export const KEPT = [
  // who he is, and where
  'GetLocations',
  'GetProfile',
  'IsEmailVerified',
  'FeatureFlags',
  'PendingInvitations',
  // the map
  'GetFields',
  'GetFieldsByUsersFieldCategories',
  'GetAccountLocationSetting',
  'FieldNotesPaginated',
  // the jobs
  'GetJobsTabData',
  'GetOneJob',
  'GetJobStats',
  'GetCustomJobTypes',
  'GetJob',
  'GetIrrigationJob',
  'GetAdvisorJob',
  'GetAdvisorIrrigationJob',
  'GetCurrentJobRun',
];
/** What proves who he is, to the support chat and to authorities */
const SECRETS = ['intercomHash', 'personalId'];
const leaveSecretsOut = (member: string, value: unknown) => (SECRETS.includes(member) ? null : value);
/** Of earlier starts of the app: most are jobs that were opened then. */
const MOST_KEPT = 100;

/** What the server has answered since the app was started, and what of it lies on the device */
const answered = new Map<string, Question & { kept?: { data: object; at: number } }>();

/** Takes what the screens show by now, with all changes since: answers alone would be older. */
async function keep(): Promise<void> {
  const owner = await readOwner();
  const farms = cache.readQuery({ query: GET_LOCATIONS })?.locations;
  if (!owner || !farms) return;
  const roles = farms.map(({ id, relation }) => `${id} ${relation}`).join();
  let register = await readRegister();
  if (register?.owner !== owner || register.roles !== roles) {
    await removeFiles();
    register = { owner, roles, files: {} };
  }
  const { files } = register;
  try {
    for (const [name, question] of answered) {
      const data = cache.readQuery<object>(question);
      const at = getAnswerTime(name);
      const { [name]: file = { key: newRecordKey(), at: 0 } } = files;
      if (!data || file.at > at) continue; // another tab has asked since
      if (data !== question.kept?.data || file.at !== question.kept.at) {
        const answer: KeptAnswer = { document: print(question.query), data };
        await keptFiles.write(
          file.key,
          JSON.stringify(answer, name.startsWith('GetProfile') ? leaveSecretsOut : undefined),
        );
      } else if (file.at === at) continue;
      delete files[name];
      files[name] = { key: file.key, at };
      question.kept = { data, at };
    }
    const earlier = Object.keys(files).filter((name) => !answered.has(name));
    for (const name of earlier.slice(0, -MOST_KEPT)) {
      await keptFiles.remove(files[name].key);
      delete files[name];
    }
  } finally {
    await writeRegister(register); // there may be no room for all of them
  }
}

const PAUSE_MS = 3000;
let isDue = false;

function keepNow(): void {
  if (isDue) changeFiles(keep).catch(noop);
  isDue = false;
}

/** To be called when something may have changed what the app holds */
export async function keepSoon(): Promise<void> {
  if (isDue) return;
  isDue = true;
  if (!mayBeEnded()) {
    await wait(PAUSE_MS);
    await quietMoment();
  }
  keepNow();
}

onAppStateChange((state) => state !== 'active' && keepNow());

/** From now on the answer is kept as the app holds it. */
export function keepAnswer(name: string, question: Question): void {
  answered.set(name, { ...question, kept: answered.get(name)?.kept });
  void keepSoon();
}

atSignOut(() => {
  answered.clear();
  return changeFiles(removeFiles);
});
