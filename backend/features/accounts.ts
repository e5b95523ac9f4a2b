import { randomUUID } from 'node:crypto';
import { MEMBERS } from '../access';
import type { Context } from '../context';
import { badInput, forbidden } from '../errors';
import { sendMail } from '../outbox';
import type { AccountInput, DeviceType, Resolvers } from '../schema/types';
import { kind, type Store, type Stored } from '../store/store';
import { fileOf, saveUpload } from './files';

export interface AccountRecord {
  email: string;
  firstName?: string | null;
  lastName?: string | null;
  mobilePhone?: string | null;
  locale?: string | null;
  personalId?: string | null;
  validPersonalId?: boolean | null;
  plantProtectionCertificate?: {
    id: string;
    registrationNumber?: string | null;
    expirationDate?: string | null;
  } | null;
  profileImageId?: string;
  /** Invited to a farm and not yet signed in. */
  isPending?: boolean;
  isEmailVerified?: boolean;
  /** Proves, in the link of the last mail, that its reader owns the address. */
  emailVerificationKey?: string;
}

export const ACCOUNTS = kind<AccountRecord>('account');

/** The devices that get an account's push messages. */
const DEVICES = kind<{ token: string; accountId: string; deviceType: DeviceType }>('device');

export const callerOf = ({ store, callerId }: Context) => store.get(ACCOUNTS, callerId)!;

export const findAccountByEmail = (store: Store, email: string) =>
  store.first(ACCOUNTS, { email: email.trim().toLowerCase() });

/** The members of an `AccountInput` as they are stored. */
export function readAccountInput({ email, ...input }: AccountInput): Partial<AccountRecord> {
  if (email === null || email === '') throw badInput('An account needs an e-mail address');
  return { ...input, email: email?.trim().toLowerCase() } as Partial<AccountRecord>;
}

/** Called when the link of a verification mail is opened. */
export function verifyEmail(store: Store, emailVerificationKey: string): boolean {
  const account = store.first(ACCOUNTS, { emailVerificationKey });
  if (account) store.change(ACCOUNTS, account.id, { isEmailVerified: true });
  return account !== undefined;
}

export const accounts: Resolvers = {
  Query: {
    profile: (_, _args, context) => callerOf(context),
    isEmailVerified: (_, _args, context) => callerOf(context).isEmailVerified ?? false,
  },
  Mutation: {
    updateAccount(_, { input }, context) {
      const { plantProtectionCertificate: certificate, ...changes } = readAccountInput(input);
      const account = callerOf(context);
      const holder = changes.email && findAccountByEmail(context.store, changes.email);
      if (holder && holder.id !== account.id) throw badInput('Another account has this e-mail address');
      return context.store.change(ACCOUNTS, account.id, {
        ...changes,
        isEmailVerified: account.isEmailVerified && (!changes.email || changes.email === account.email),
        plantProtectionCertificate: certificate && {
          ...account.plantProtectionCertificate,
          ...certificate,
          id: account.id,
        },
      });
    },

    sendVerificationEmail(_, _args, context) {
      const { id, email } = callerOf(context);
      const emailVerificationKey = randomUUID();
      context.store.change(ACCOUNTS, id, { emailVerificationKey });
      sendMail(context.store, {
        to: email,
        subject: 'Verify your email',
        text: 'Open this link to tell us that the address is yours.',
        link: `${context.origin}/verify-email/${emailVerificationKey}`,
      });
      return true;
    },

    async uploadProfileImage(_, { file }, context) {
      const { id } = await saveUpload(context.store, file);
      return context.store.change(ACCOUNTS, context.callerId, { profileImageId: id });
    },

    deleteAccount(_, _args, { store, callerId }) {
      for (const owned of [MEMBERS, DEVICES])
        for (const { id } of store.find<{ accountId: string }>(owned, { accountId: callerId })) store.remove(owned, id);
      store.remove(ACCOUNTS, callerId);
      return true;
    },

    registerUserDeviceToken(_, { token, deviceType }, { store, callerId }) {
      const device = { token, deviceType, accountId: callerId };
      const held = store.first(DEVICES, { token });
      return held ? store.change(DEVICES, held.id, device) : store.add(DEVICES, device);
    },

    deleteUserDeviceToken(_, { accountId, token }, { store, callerId }) {
      if (accountId !== callerId) throw forbidden('This is not your account');
      const device = store.first(DEVICES, { token, accountId });
      if (device) store.remove(DEVICES, device.id);
      return device ?? null;
    },
  },
  Account: {
    profileImage: ({ profileImageId }: Stored<AccountRecord>, _, context) => fileOf(context, profileImageId),
  },
};
