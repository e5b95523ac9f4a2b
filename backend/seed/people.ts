import { addIdentity } from '../auth/identities';
import { ACCOUNTS } from '../features/accounts';
import type { Store } from '../store/store';

/** The people of the demo farm. All of them can sign in; one is known to no account. */
export function addPeople(store: Store) {
  const add = (role: string, firstName: string, lastName: string, about: string) => {
    const email = `${role}@tillora.example`;
    const account = store.add(ACCOUNTS, { email, firstName, lastName, locale: 'en', isEmailVerified: true });
    addIdentity(store, email, account.id, `${firstName} ${lastName}, ${about}`);
    return account.id;
  };
  const people = {
    farmer: add('farmer', 'Ingrid', 'Solberg', 'owner of both farms'),
    manager: add('manager', 'Jonas', 'Moen', 'manager'),
    crew: add('crew', 'Piotr', 'Nowak', 'crew'),
    advisor: add('advisor', 'Kari', 'Lunde', 'advisor for apples and strawberries'),
  };
  const newcomer = store.add(ACCOUNTS, { email: 'new@tillora.example' });
  addIdentity(store, newcomer.email, newcomer.id, 'Somebody new, without a farm');
  addIdentity(store, 'stranger@tillora.example', null, 'Somebody who signed up in another way');
  return people;
}

/** The ids of the accounts on the farm. */
export type People = ReturnType<typeof addPeople>;
