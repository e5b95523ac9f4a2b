import { MEMBERS } from '../access';
import { NOTIFICATIONS } from '../notices';
import { sendMail } from '../outbox';
import type { Resolvers } from '../schema/types';
import { all, any, hasOneOf, isOneOf, type Condition } from '../store/search';
import type { Kind, Store, Stored } from '../store/store';
import { FARMS } from './farms';
import { FILES } from './files';
import { HARVESTS } from './harvests/records';
import { TEAMS, TIMESHEETS } from './hours/records';
import { releaseJobs } from './jobs/assignees';
import { JOB_COMMENTS, JOB_RUNS, JOBS } from './jobs/records';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES } from './notes/records';
import {
  ACCOUNTS,
  callerOf,
  DEVICES,
  findAccountByEmail,
  FORMER_WORKERS,
  IDENTITIES,
  type AccountRecord,
} from './people/accounts';
import { mailIn } from './people/mailTexts';
import { COMPANY_ACCESSES } from './registries/records';

/** Where a kind of record names people. */
interface Mention<Data> {
  kind: Kind<Data>;
  names: (accountId: string) => Condition;
  /** The record with another one in his place. */
  rename: (record: Stored<Data>, to: string, from: string) => Partial<Data>;
  /** Which of them go on naming him after he has deleted his account; without it, all. */
  stays?: Condition;
}

const mention = <Data extends object>(place: Mention<Data>) => place as Mention<any>;

/** Whatever names people has its line here, and shows them with `findWorker`: some have left by then. */
const MENTIONS = [
  mention({
    kind: JOBS,
    names: (accountId) => isOneOf('assignedAccountId', [accountId]),
    rename: (_, assignedAccountId) => ({ assignedAccountId }),
    stays: isOneOf('jobStatus', ['COMPLETED']),
  }),
  mention({
    kind: JOBS,
    names: (accountId) => hasOneOf('formerAssignees', [accountId], 'accountId'),
    rename: ({ formerAssignees }, to, from) => ({
      formerAssignees: formerAssignees!.map((one) => (one.accountId === from ? { ...one, accountId: to } : one)),
    }),
    stays: any([]),
  }),
  mention({
    kind: JOBS,
    names: (accountId) => isOneOf('review.reviewerId', [accountId]),
    rename: ({ review }, reviewerId) => ({ review: { ...review!, reviewerId } }),
    stays: isOneOf('review.status', ['APPROVED']),
  }),
  mention({
    kind: JOBS,
    names: (accountId) => isOneOf('authorId', [accountId]),
    rename: (_, authorId) => ({ authorId }),
    stays: isOneOf('jobStatus', ['COMPLETED']),
  }),
  mention({
    kind: JOB_COMMENTS,
    names: (accountId) => isOneOf('accountId', [accountId]),
    rename: (_, accountId) => ({ accountId }),
  }),
  mention({
    kind: JOB_RUNS,
    names: (accountId) => isOneOf('driverId', [accountId]),
    rename: (_, driverId) => ({ driverId }),
  }),
  mention({
    kind: FIELD_NOTES,
    names: (accountId) => isOneOf('authorId', [accountId]),
    rename: (_, authorId) => ({ authorId }),
  }),
  mention({
    kind: FIELD_NOTE_COMMENTS,
    names: (accountId) => isOneOf('authorId', [accountId]),
    rename: (_, authorId) => ({ authorId }),
  }),
  mention({
    kind: HARVESTS,
    names: (accountId) => any([isOneOf('authorId', [accountId]), hasOneOf('teamLeadIds', [accountId])]),
    rename: ({ authorId, teamLeadIds }, to, from) => ({
      authorId: authorId === from ? to : authorId,
      teamLeadIds: teamLeadIds?.map((id) => (id === from ? to : id)),
    }),
  }),
  mention({
    kind: TEAMS,
    names: (accountId) => isOneOf('teamLeadId', [accountId]),
    rename: (_, teamLeadId) => ({ teamLeadId }),
  }),
  mention({
    kind: TIMESHEETS,
    names: (accountId) => isOneOf('teamLeadId', [accountId]),
    rename: (_, teamLeadId) => ({ teamLeadId }),
  }),
];

// ---------------------------------------------------------------- joining under another address

/** The same for all who were told of it. A job may be given to somebody twice. */
const nameEvent = ({ type, entityId, createdAt }: { type: string; entityId: string; createdAt: string }) =>
  [type, entityId, createdAt].join();

/**
 * What farms have given to one account is another's: its place among their people, its work, what it is to review, and what it
 * was told. Whoever is there with both reads each message once, and none of what he has done himself.
 */
function handOver(store: Store, from: string, to: string, farmIds?: string[]): void {
  const isMeant = ({ farmId }: { farmId: string }) => !farmIds || farmIds.includes(farmId);
  for (const { id, farmId, role } of store.find(MEMBERS, { accountId: from }).filter(isMeant)) {
    const same = store.first(MEMBERS, { farmId, role, accountId: to });
    if (same) store.remove(MEMBERS, same.id); // the later invitation holds, as it does under one address
    store.change(MEMBERS, id, { accountId: to });
  }
  for (const { kind, names, rename } of MENTIONS)
    for (const id of store.search(kind, names(from))) {
      const record = store.get(kind, id)!;
      if (isMeant(record)) store.change(kind, id, rename(record, to, from));
    }
  const told = new Set(store.find(NOTIFICATIONS, { accountId: to }).map(nameEvent));
  for (const notification of store.find(NOTIFICATIONS, { accountId: from }).filter(isMeant)) {
    const isNews = notification.createdById !== to && !told.has(nameEvent(notification));
    if (isNews) store.change(NOTIFICATIONS, notification.id, { accountId: to });
    else store.remove(NOTIFICATIONS, notification.id);
  }
}

/**
 * Farms have invited an address that this account never proved to be its own. When it proves another one, or is deleted, they
 * go on waiting for whoever owns the first.
 */
function leaveInvitations(store: Store, { id, email }: Stored<AccountRecord>): void {
  const farmIds = store.find(MEMBERS, { accountId: id, isWaiting: true }).map(({ farmId }) => farmId);
  if (farmIds.length) handOver(store, id, store.add(ACCOUNTS, { email, isPending: true }).id, farmIds);
}

/**
 * Called when the link of a verification mail is opened. Only now the address counts: its owner signs in with it, and
 * joins the farms that have invited it, with the work that they have given it.
 */
export function verifyEmail(store: Store, emailVerificationKey: string): boolean {
  const account = store.first(ACCOUNTS, { emailVerificationKey });
  if (!account) return false;
  const email = account.newEmail ?? account.email;
  const holder = findAccountByEmail(store, email);
  const isOthers = holder && holder.id !== account.id;
  if (isOthers && !holder.isPending) return false; // meanwhile it is somebody else's
  if (email !== account.email) leaveInvitations(store, account);
  if (isOthers) {
    handOver(store, holder.id, account.id);
    store.remove(ACCOUNTS, holder.id);
  }
  for (const { id } of store.find(IDENTITIES, { accountId: account.id, email: account.email }))
    store.change(IDENTITIES, id, { email });
  store.change(ACCOUNTS, account.id, { email, newEmail: null, isEmailVerified: true });
  for (const { id, farmId, isWaiting } of store.find(MEMBERS, { accountId: account.id }))
    if (isWaiting) {
      store.change(MEMBERS, id, { isWaiting: false });
      passOn(store, farmId); // the owner may have gone meanwhile
    }
  return true;
}

// ---------------------------------------------------------------- deleting an account

/** Whether a record of work goes on naming him. */
const isRemembered = (store: Store, accountId: string) =>
  MENTIONS.some(({ kind, names, stays = all([]) }) => store.search(kind, all([names(accountId), stays])).length > 0);

/** Where nobody is left to take a company's access back, it ends. */
function endAccessTo(store: Store, farmId: string): void {
  for (const { id } of store.find(COMPANY_ACCESSES, { farmId }))
    store.change(COMPANY_ACCESSES, id, { status: 'DEACTIVATED' });
}

/** A farm whose owner has gone belongs to whoever has managed it for longest. */
function passOn(store: Store, farmId: string): void {
  const people = store.find(MEMBERS, { farmId }).filter(({ isWaiting }) => !isWaiting); // the oldest first
  if (people.some(({ role }) => role === 'FARMER')) return;
  const heir = people.find(({ role }) => role === 'MANAGER');
  if (!heir) return endAccessTo(store, farmId);
  store.change(MEMBERS, heir.id, { role: 'FARMER' });
  const { email, locale } = store.get(ACCOUNTS, heir.accountId)!;
  sendMail(store, { to: email, ...mailIn(locale, 'own', { farm: store.get(FARMS, farmId)!.name }), link: '/' });
}

export const leaving: Resolvers = {
  Mutation: {
    deleteAccount(_, _args, context) {
      const { store, callerId } = context;
      const account = callerOf(context);
      const { profileImageId, firstName, lastName } = account;
      leaveInvitations(store, account);
      if (profileImageId) store.remove(FILES, profileImageId);
      const farms = store.find(MEMBERS, { accountId: callerId });
      const belongings: Kind<{ accountId: string | null }>[] = [MEMBERS, DEVICES, IDENTITIES];
      for (const kind of belongings)
        for (const { id } of store.find(kind, { accountId: callerId })) store.remove(kind, id);
      for (const { farmId } of farms) passOn(store, farmId);
      releaseJobs(store, callerId);
      store.remove(ACCOUNTS, callerId);
      if (isRemembered(store, callerId)) store.add(FORMER_WORKERS, { firstName, lastName }, callerId);
      return true;
    },
  },
};
