import { TEAM_MEMBERS, TEAMS } from '../features/hours/records';
import type { Store } from '../store/store';
import type { People } from './people';

/** Two crews. The numbers in front of their names are the farm's own. */
export function addTeams(store: Store, farmId: string, { manager, crew }: People): void {
  const addTeam = (name: string, teamLeadId: string, people: string[]) =>
    store.add(TEAMS, {
      farmId,
      name,
      teamLeadId,
      memberIds: people.map((person, position) => {
        const [customId, fullName] = [person.slice(0, 3), person.slice(4)];
        return store.add(TEAM_MEMBERS, { farmId, customId, fullName, position }).id;
      }),
    });
  addTeam('Apple pickers', crew, ['001 Marta Kowalska', '002 Tomasz Zielinski', '003 Ioana Popescu', '004 Linh Tran']);
  addTeam('Berry pickers', manager, ['005 Elena Dimitrova', '006 Andrei Rusu', '007 Olena Bondar']);
}
