import type { ServerResponse } from 'node:http';
import { html, sendPage } from './http/pages';
import { kind, type Store } from './store/store';

/** Nothing leaves this machine: what would be mailed is kept here, and the page /outbox shows it. */
interface MailRecord {
  to: string;
  subject: string;
  text: string;
  /** The path on this server: who reads the mail reaches it under an address of his own. */
  link?: string;
}

export const MAILS = kind<MailRecord>('mail');

/** A farm may be called by several lines: behind the first one, a mail would take them for its own. */
export const sendMail = (store: Store, mail: MailRecord) =>
  store.add(MAILS, { ...mail, subject: mail.subject.replace(/\s+/g, ' ') });

export function outboxPage(store: Store, response: ServerResponse): void {
  const mails = store.find(MAILS).toReversed();
  const cards = mails.map(
    ({ to, subject, text, link }) => html`
      <article class="card">
        <small>To ${to}</small>
        <b>${subject}</b>
        ${text} ${link && html`<a href="${link}">Open the link</a>`}
      </article>
    `,
  );
  sendPage(
    response,
    'Outbox',
    mails.length
      ? html`<p>The newest first.</p>
          ${cards}`
      : html`<p>No mail was sent yet.</p>`,
  );
}
