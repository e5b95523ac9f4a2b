import { addIdentity } from '../auth/identities';
import { ACCOUNTS, mailVerificationLink } from '../features/people/accounts';
import type { Store } from '../store/store';

/** The people of the demo farm. All of them can sign in; one is known to no account. */
export function addPeople(store: Store) {
  const add = (role: string, firstName: string, lastName: string, about: string) => {
    const email = `${role}@tillora.example`;
    const account = store.add(ACCOUNTS, { email, firstName, lastName, locale: 'en', isEmailVerified: true });
    addIdentity(store, { email, accountId: account.id, name: `${firstName} ${lastName}`, about });
    return account.id;
  };
  const people = {
    farmer: add('farmer', 'Ingrid', 'Solberg', 'Owns all three farms'),
    manager: add('manager', 'Jonas', 'Moen', 'Manager of all three farms'),
    crew: add('crew', 'Piotr', 'Nowak', 'Crew'),
    advisor: add('advisor', 'Kari', 'Lunde', 'Advisor for apples and strawberries'),
  };
  for (const [index, id] of [people.manager, people.crew].entries()) {
    const plantProtectionCertificate = { id, registrationNumber: `PP-${40_318 + index}`, expirationDate: '2031-03-31' };
    store.change(ACCOUNTS, id, { plantProtectionCertificate });
  }
  const email = 'new@tillora.example';
  const nora = store.add(ACCOUNTS, { email });
  mailVerificationLink(store, nora);
  addIdentity(store, { email, accountId: nora.id, name: 'Nora', about: 'New here, without a farm' });
  addIdentity(store, {
    email: 'stranger@tillora.example',
    accountId: null,
    name: 'Emil',
    about: 'Signed up in another way',
  });
  return people;
}

/** The ids of the accounts on the farm. */
export type People = ReturnType<typeof addPeople>;
