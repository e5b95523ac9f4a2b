import { ApolloLink, type ApolloClient, type OperationVariables } from '@apollo/client';
import { ServerError } from '@apollo/client/errors';
import { canonicalStringify } from '@apollo/client/utilities';
import { format } from 'date-fns/format';
import { print } from 'graphql';
import { Observable, tap } from 'rxjs';
import { t } from '@/i18n';
import { DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { makeQueue } from '@/lib/queue';
import { noop, wait } from '@/lib/values';
import { onAppStateChange } from '@/platform/appState';
import { keptFiles } from '@/platform/files';
import { quietMoment } from '@/platform/quietMoment';
import { storage } from '@/platform/storage';
import { showToast } from '@/ui/feedback/ToastLayer';
import { atSignOut } from '../auth/atSignOut';
import { getSubject } from '../auth/idToken';
import { getIdTokenFromStorage } from '../auth/tokenStorage';
import { GET_LOCATIONS } from '../currentFarm/documents';
import { cache } from './cache';
import { newRecordKey, type RecordKey } from './recordKeys';

/** What a driver needs to open the app in a dead spot and to go on with his job. Keys, prices and wages stay out of it. */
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

type Question = Pick<ApolloLink.Operation, 'query' | 'variables'>;
type Answer = { document: string; at: number; data: object };
/** The answers' files by what was asked, the newest last, and whose they are: the person, and what he is on which farm */
type Register = { owner: string; roles: string; files: Record<string, RecordKey> };

const REGISTER = 'lastAnswers';
const inTurn = makeQueue();
const readRegister = async () => JSON.parse((await storage.get(REGISTER)) ?? 'null') as Register | null;
const readOwner = async () => getSubject((await getIdTokenFromStorage()) ?? undefined);

async function forget(): Promise<void> {
  const register = await readRegister();
  await storage.remove(REGISTER);
  for (const key of Object.values(register?.files ?? {})) await keptFiles.remove(key);
}

// ---------------------------------------------------------------- while there is a signal

/** Since the app has started, with the data that lies on the device */
const asked = new Map<string, Question & { kept?: object }>();

/** Takes what the screens show by now, with all changes since: answers alone would be older. */
async function keep(): Promise<void> {
  const owner = await readOwner();
  const farms = cache.readQuery({ query: GET_LOCATIONS })?.locations;
  if (!owner || !farms) return;
  const roles = farms.map(({ id, relation }) => `${id} ${relation}`).join();
  let register = await readRegister();
  if (register?.owner !== owner || register.roles !== roles) {
    await forget();
    asked.forEach((question) => delete question.kept);
    register = { owner, roles, files: {} };
  }
  const { files } = register;
  for (const [name, question] of asked) {
    const data = cache.readQuery<object>(question);
    if (!data || data === question.kept) continue;
    const { [name]: key = newRecordKey() } = files;
    const answer: Answer = { document: print(question.query), at: Date.now(), data };
    await keptFiles.write(key, JSON.stringify(answer, name.startsWith('GetProfile') ? leaveSecretsOut : undefined));
    delete files[name];
    files[name] = key;
    question.kept = data;
  }
  const earlier = Object.keys(files).filter((name) => !asked.has(name));
  for (const name of earlier.slice(0, -MOST_KEPT)) {
    await keptFiles.remove(files[name]);
    delete files[name];
  }
  await storage.set(REGISTER, JSON.stringify(register));
}

const PAUSE_MS = 3000;
let isDue = false;

function keepNow(): void {
  if (isDue) inTurn(keep).catch(noop); // there may be no room: then all is as it was before
  isDue = false;
}

async function keepSoon(): Promise<void> {
  if (isDue) return;
  isDue = true;
  await wait(PAUSE_MS);
  await quietMoment();
  keepNow();
}

onAppStateChange((state) => state !== 'active' && keepNow());

// ---------------------------------------------------------------- without one

/** On a weak signal people see after this time what the device has, until the answer is there. */
const LONGEST_WAIT_MS = 5000;
const TRY_AGAIN_MS = 5000;

/** What is on screen from the device, and not from the server yet */
const outdated = new Map<string, Question>();

/** Whether the user has been told that there is no signal */
export const isCutOff = (): boolean => outdated.size > 0;

atSignOut(() => {
  asked.clear();
  outdated.clear();
  return inTurn(forget);
});

async function find(name: string, question: Question): Promise<Answer | undefined> {
  const register = await readRegister();
  const key = register?.files[name];
  if (!key || register.owner !== (await readOwner())) return undefined;
  const answer = JSON.parse((await keptFiles.read(key)) ?? 'null') as Answer | null;
  return answer?.document === print(question.query) ? answer : undefined; // an earlier version asked for something else
}

/** Asks for all of it as soon as the server can be reached. The screens follow. */
async function catchUp(client: ApolloClient): Promise<void> {
  while (isCutOff()) {
    await wait(TRY_AGAIN_MS);
    for (const [name, question] of outdated) {
      await client.query({ ...question, fetchPolicy: 'network-only' }).catch(noop);
      if (outdated.has(name)) break;
    }
  }
}

function noteOutdated(client: ApolloClient, name: string, question: Question, { at }: Answer): void {
  const isToldAlready = isCutOff();
  outdated.set(name, question);
  if (isToldAlready) return;
  showToast(t('labels.lastKnown', { moment: format(at, `${getDayFormat(DISPLAY_DATE_FORMAT)} HH:mm`) }));
  void catchUp(client);
}

/** The cache gives the whole list to whoever asks for one of its pages: it is kept with the first one. */
const isLaterPage = ({ pageInput, page = pageInput }: OperationVariables): boolean => page?.offset > 0;

/**
 * Keeps the last answers to what a driver needs on the device. After a start in a dead spot they stand in for the server
 * until it can be reached. What the app holds already is never replaced by them.
 */
export const lastAnswers = new ApolloLink((operation, forward) => {
  const { operationName = '', query, variables, client } = operation;
  if (!KEPT.includes(operationName) || isLaterPage(variables) || operation.getContext().mustBeNew)
    return forward(operation).pipe(tap(() => void keepSoon())); // it may change the others
  const question = { query, variables };
  const name = `${operationName} ${canonicalStringify(variables)}`;

  return new Observable((listener) => {
    let isShown = false;
    const isOnScreen = cache.readQuery(question) !== null; // and newer
    const showLast = async () => {
      const last = isOnScreen ? undefined : await find(name, question).catch(noop);
      if (!last || listener.closed) return;
      isShown = true;
      const held = cache.readQuery<object>(question); // whoever has asked at the same time has brought it by now
      if (!held) noteOutdated(client, name, question, last);
      listener.next({ data: (held ?? last.data) as ApolloLink.Result['data'] });
    };
    const patience = setTimeout(() => void showLast(), LONGEST_WAIT_MS);
    const asking = forward(operation).subscribe({
      next(answer) {
        clearTimeout(patience);
        outdated.delete(name);
        asked.set(name, { ...question, kept: asked.get(name)?.kept });
        void keepSoon();
        listener.next(answer);
      },
      async error(error) {
        clearTimeout(patience);
        const isRefused = ServerError.is(error) && error.statusCode < 500;
        if (!isShown && !isRefused) await showLast();
        if (isShown) listener.complete();
        else listener.error(error);
      },
      complete: () => listener.complete(),
    });
    return () => {
      clearTimeout(patience);
      asking.unsubscribe();
    };
  });
});
