import { randomUUID } from 'node:crypto';
import type { Context } from '../../context';
import { isEmail } from '../../../src/lib/text';
import { badInput } from '../../errors';
import { sendMail } from '../../outbox';
import type { AccountInput, DeviceType, PlantProtectionCertificateInput, Resolvers } from '../../schema/types';
import { one } from '../../store/references';
import { kind, type Store, type Stored } from '../../store/store';
import { FILES, saveUpload } from '../files';
import { mailIn } from './mailTexts';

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
export const FORMER_WORKERS = kind<Pick<AccountRecord, 'firstName' | 'lastName'>>('formerWorker');

/** Somebody who stands in a record of work */
export const findWorker = (store: Store, id: string | null | undefined) =>
  store.get(ACCOUNTS, id) ?? (store.get(FORMER_WORKERS, id) as Stored<AccountRecord> | undefined);

/** Resolves him where a record holds his id: `author: worker('authorId')`. Null for who has left without any work. */
export const worker =
  <Member extends string>(member: Member) =>
  (record: { [Name in Member]?: string | null }, _: unknown, { store }: Context) =>
    findWorker(store, record[member]) ?? null;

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
  if (!isEmail(address)) throw badInput('An account needs an e-mail address');
  return address;
}

export function mailVerificationLink(
  store: Store,
  { id, email, newEmail, locale }: Pick<Stored<AccountRecord>, 'id' | 'email' | 'newEmail' | 'locale'>,
): void {
  const emailVerificationKey = randomUUID();
  store.change(ACCOUNTS, id, { emailVerificationKey });
  sendMail(store, {
    to: newEmail ?? email,
    ...mailIn(locale, 'verify'),
    link: `/verify-email/${emailVerificationKey}`,
  });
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
