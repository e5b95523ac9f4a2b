import type { IncomingMessage, ServerResponse } from 'node:http';
import type Provider from 'oidc-provider';
import { ACCOUNTS, findAccountByEmail, IDENTITIES, mailVerificationLink, readEmail } from '../features/people/accounts';
import { REGIONAL_USER } from '../features/registries/regionalLogin';
import { languageOf } from '../http/origin';
import { html, readForm, sendPage } from '../http/pages';
import type { Store } from '../store/store';
import { addIdentity, countSignIn } from './identities';

/** Lists who can sign in, and lets him in at a press: this is a demo, nobody has a password. */
export async function signInPage(store: Store, provider: Provider, request: IncomingMessage, response: ServerResponse) {
  const { params } = await provider.interactionDetails(request, response).catch(() => ({ params: null }));
  if (!params)
    return sendPage(response, 'This page is out of date', html`<p>Go back to the app and start again.</p>`, 400);
  if (request.method === 'POST') {
    const email = await readAddress(request);
    if (!email) return sendPage(response, 'This is no e-mail address', html`<p>Go back and correct it.</p>`, 400);
    const sub = store.atomic(() => {
      const identity = store.first(IDENTITIES, { email }) ?? signUp(store, email, languageOf(request));
      countSignIn(store, identity.sub);
      return identity.sub;
    });
    return provider.interactionFinished(request, response, { login: { accountId: sub } });
  }

  const people = store.find(IDENTITIES).map(
    ({ email, name = email, about = 'Signed up here' }) => html`
      <button class="card person" name="email" value="${email}">
        <i>${name[0].toUpperCase()}</i>
        <span><b>${name}</b><small>${about}</small><small>${email}</small></span>
      </button>
    `,
  );
  const known = html`<form method="post">${people}</form>`;
  const unknown = html`
    <form method="post" class="row">
      <input name="email" type="email" required placeholder="New e-mail address" aria-label="New e-mail address" />
      <button>Sign up</button>
    </form>
  `;
  const { username, password, otp } = REGIONAL_USER;
  const region = html`<p>Castilla y León knows one grower: NIF ${username}, code ${password}, OTP ${otp}.</p>`;
  const mails = html`<p>Nothing is really mailed here: <a href="/outbox" target="_blank">read what would be.</a></p>`;
  return params.screen_hint === 'signup'
    ? sendPage(
        response,
        'Welcome',
        html`<p>Come as somebody new, or choose somebody from the demo farm.</p>
          ${unknown}${known}${mails}${region}`,
      )
    : sendPage(
        response,
        'Who are you?',
        html`<p>Choose somebody from the demo farm, or come as somebody new.</p>
          ${known}${unknown}${mails}${region}`,
      );
}

const readAddress = async (request: IncomingMessage) => {
  const typed = (await readForm(request)).get('email');
  try {
    return readEmail(typed);
  } catch {
    return undefined;
  }
};

/** Somebody new, or somebody invited who comes for the first time. */
function signUp(store: Store, email: string, language: string | undefined) {
  const account = findAccountByEmail(store, email) ?? store.add(ACCOUNTS, { email });
  // Whoever has the account signs in another way; that somebody types his address proves nothing.
  if (account.isEmailVerified) return addIdentity(store, { email, accountId: null });
  mailVerificationLink(store, { ...account, locale: account.locale ?? language });
  return addIdentity(store, { email, accountId: account.id });
}
