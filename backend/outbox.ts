import { kind, type Store } from './store/store';

/** Nothing leaves this machine: what would be mailed or pushed is kept here, and the page /outbox shows it. */
export interface MailRecord {
  to: string;
  subject: string;
  text: string;
  link?: string;
}

export const MAILS = kind<MailRecord>('mail');

export const sendMail = (store: Store, mail: MailRecord) => store.add(MAILS, mail);
