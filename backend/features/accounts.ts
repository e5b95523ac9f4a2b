import { randomUUID } from 'node:crypto';
import { MEMBERS } from '../access';
import type { Context } from '../context';
import { badInput } from '../errors';
import { sendMail } from '../outbox';
import type { AccountInput, DeviceType, PlantProtectionCertificateInput, Resolvers } from '../schema/types';
import { one } from '../store/references';
import { isOneOf } from '../store/search';
import { kind, type Kind, type Store, type Stored } from '../store/store';
import { FILES, saveUpload } from './files';
import { hasWorked, JOB_RUNS, JOBS } from './jobs/records';

export interface AccountRecord extends Omit<AccountInput, 'email' | 'plantProtectionCertificate'> {
  email: string;
  plantProtectionCertificate?: (PlantProtectionCertificateInput & { id: string }) | null;
  profileImageId?: string;
  /** Invited to a farm and not yet signed in. */
  isPending?: boolean;
  isEmailVerified?: boolean;
  /** Takes the place of `email` once its owner has opened the link that went there. */
  newEmail?: string | null;
  /** Proves, in the link of the last mail, that its reader owns the address. */
  emailVerificationKey?: string | null;
}

export const ACCOUNTS = kind<AccountRecord>('account');

/** People who have deleted their accounts, under the ids that these had. The records of their work go on naming them. */
const FORMER_WORKERS = kind<Pick<AccountRecord, 'firstName' | 'lastName'>>('formerWorker');

/** Somebody who stands in a record of work */
export const findWorker = (store: Store, id: string | null | undefined) =>
  store.get(ACCOUNTS, id) ?? (store.get(FORMER_WORKERS, id) as Stored<AccountRecord> | undefined);

/** Somebody who can sign in, as the identity provider knows him. */
export interface IdentityRecord {
  /** Such as "auth0|17": the way of signing in, and the person's id there. */
  sub: string;
  email: string;
  /** Null for somebody who signed up in another way than he signs in now: no account knows him. */
  accountId: string | null;
  loginCount: number;
  /** How the sign-in page shows somebody of the demo. */
  name?: string;
  about?: string;
}

export const IDENTITIES = kind<IdentityRecord>('identity');

/** The devices that get an account's push messages. */
export const DEVICES = kind<{ token: string; accountId: string; deviceType: DeviceType }>('device');

export const callerOf = ({ store, callerId }: Context) => store.get(ACCOUNTS, callerId)!;

export const findAccountByEmail = (store: Store, email: string) => store.first(ACCOUNTS, { email: readEmail(email) });

/** An address as accounts are found by it. */
export function readEmail(email: string | null | undefined): string {
  const address = email?.trim().toLowerCase() ?? '';
  if (!/^[^\s@]+@[^\s@]+$/.test(address)) throw badInput('An account needs an e-mail address');
  return address;
}

export function mailVerificationLink(store: Store, { id, email, newEmail }: Stored<AccountRecord>): void {
  const emailVerificationKey = randomUUID();
  store.change(ACCOUNTS, id, { emailVerificationKey });
  sendMail(store, {
    to: newEmail ?? email,
    subject: 'Verify your email',
    text: 'Open this link to tell us that the address is yours.',
    link: `/verify-email/${emailVerificationKey}`,
  });
}

/** What farms have given to one account is another's: its place among their people, its work, and what it is to review. */
function handOver(store: Store, from: string, to: string, farmIds?: string[]): void {
  const isMeant = ({ farmId }: { farmId: string }) => !farmIds || farmIds.includes(farmId);
  for (const { id, farmId, role } of store.find(MEMBERS, { accountId: from }).filter(isMeant)) {
    const same = store.first(MEMBERS, { farmId, role, accountId: to });
    if (same) store.remove(MEMBERS, same.id); // the later invitation holds, as it does under one address
    store.change(MEMBERS, id, { accountId: to });
  }
  for (const { id } of store.find(JOBS, { assignedAccountId: from }).filter(isMeant))
    store.change(JOBS, id, { assignedAccountId: to });
  for (const { id } of store.find(JOB_RUNS, { driverId: from }).filter(isMeant))
    store.change(JOB_RUNS, id, { driverId: to });
  for (const id of store.search(JOBS, isOneOf('review.reviewerId', [from]))) {
    const job = store.get(JOBS, id)!;
    if (isMeant(job)) store.change(JOBS, id, { review: { ...job.review!, reviewerId: to } });
  }
}

/**
 * Farms have invited an address that this account never proved to be its own. When it proves another one, they go on
 * waiting for whoever owns the first.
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
  for (const { id } of store.find(MEMBERS, { accountId: account.id })) store.change(MEMBERS, id, { isWaiting: false });
  store.change(ACCOUNTS, account.id, { email, newEmail: null, isEmailVerified: true });
  return true;
}

/** Anybody can type an address. Until the link in it was opened, the account keeps the one it has. */
function askForNewAddress(context: Context, email: string): void {
  const { store, callerId } = context;
  const account = callerOf(context);
  if (email === (account.newEmail ?? account.email)) return;
  const holder = findAccountByEmail(store, email);
  if (holder && holder.id !== callerId && !holder.isPending) throw badInput('Another account has this e-mail address');
  const newEmail = email === account.email ? null : email;
  const changed = store.change(ACCOUNTS, callerId, { newEmail, emailVerificationKey: null });
  if (newEmail) mailVerificationLink(store, changed);
}

/** Resolves what nobody else on the farm may read. */
const forHimself =
  (member: string) =>
  (account: any, _: unknown, { callerId }: Context) =>
    account.id === callerId ? account[member] : null;

export const accounts: Resolvers = {
  Query: {
    profile: (_, _args, context) => callerOf(context),
    isEmailVerified: (_, _args, context) => callerOf(context).isEmailVerified ?? false,
  },
  Mutation: {
    updateAccount(_, { input }, context) {
      const { plantProtectionCertificate: certificate, email, ...changes } = input;
      const account = callerOf(context);
      if (email !== undefined) askForNewAddress(context, readEmail(email));
      return context.store.change(ACCOUNTS, account.id, {
        ...changes,
        plantProtectionCertificate: certificate && {
          ...account.plantProtectionCertificate,
          ...certificate,
          id: account.id,
        },
      });
    },

    sendVerificationEmail(_, _args, context) {
      mailVerificationLink(context.store, callerOf(context));
      return true;
    },

    uploadProfileImage(_, { file }, context) {
      const { store, callerId } = context;
      const { id: profileImageId } = saveUpload(store, file);
      const former = callerOf(context).profileImageId;
      if (former) store.remove(FILES, former);
      return store.change(ACCOUNTS, callerId, { profileImageId });
    },

    deleteAccount(_, _args, context) {
      const { store, callerId } = context;
      const { profileImageId, firstName, lastName } = callerOf(context);
      if (profileImageId) store.remove(FILES, profileImageId);
      const belongings: Kind<{ accountId: string | null }>[] = [MEMBERS, DEVICES, IDENTITIES];
      for (const kind of belongings)
        for (const { id } of store.find(kind, { accountId: callerId })) store.remove(kind, id);
      for (const { id, jobStatus } of store.find(JOBS, { assignedAccountId: callerId }))
        if (jobStatus !== 'COMPLETED') store.change(JOBS, id, { assignedAccountId: null }); // others can do it
      store.remove(ACCOUNTS, callerId);
      if (hasWorked(store, callerId)) store.add(FORMER_WORKERS, { firstName, lastName }, callerId);
      return true;
    },

    registerUserDeviceToken(_, { token, deviceType }, { store, callerId }) {
      const device = { token, deviceType, accountId: callerId };
      const held = store.first(DEVICES, { token });
      return held ? store.change(DEVICES, held.id, device) : store.add(DEVICES, device);
    },

    deleteUserDeviceToken(_, { accountId, token }, { store }) {
      const device = store.first(DEVICES, { token, accountId });
      if (device) store.remove(DEVICES, device.id);
      return device ?? null;
    },
  },
  Account: {
    profileImage: one(FILES, 'profileImageId'),
    mobilePhone: forHimself('mobilePhone'),
    intercomHash: forHimself('intercomHash'),
    personalId: forHimself('personalId'),
    validPersonalId: forHimself('validPersonalId'),
  },
};
