import { fireEvent, screen, within } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { formatUserName, getInitials } from '@/ui/people/UserPic';
import { getChosenWorkers, NOBODY } from './choice';
import { useTeamsData } from './data';
import { toPerson } from './people';
import { WorkerList } from './WorkerList';

function Form() {
  const [choice, setChoice] = useState(NOBODY);
  const { teams } = useTeamsData();
  return (
    <>
      <WorkerList choice={choice} onChange={setChoice} teamPickerLabel="Who" pickerTitle="Select" showAllEmployees />
      {getChosenWorkers(choice, teams).length} chosen
    </>
  );
}

async function openPicker(person?: string) {
  openScreen(Form, undefined, { person });
  fireEvent.click(await screen.findByText('Who'));
  return within(await screen.findByRole('dialog'));
}

test('a manager finds himself first with his own team, and all others on demand', async () => {
  const options = await openPicker('manager');
  expect((await options.findAllByRole('checkbox')).map(({ textContent }) => textContent)).toEqual([
    'Jonas MoenTeam Lead (you)',
    'Berry pickers3 members',
    'Ingrid SolbergOwner',
    'Piotr NowakCrew',
    'Show all',
  ]);
  fireEvent.click(options.getByText('Show all'));
  fireEvent.click(await options.findByText('Apple pickers'));
  fireEvent.click(options.getByText('Jonas Moen'));
  await screen.findByText('5 chosen', { exact: false });
  fireEvent.click(screen.getByRole('checkbox', { name: /Ioana Popescu/ }));
  await screen.findByText('4 chosen', { exact: false });
});

test('crew has only the teams that it leads', async () => {
  const options = await openPicker('crew');
  await options.findByText('Apple pickers');
  expect(options.getAllByRole('checkbox')).toHaveLength(2);
});

test.each([
  ['María del Carmen Ruiz', 'MD'],
  ['Anh', 'A'],
])('the page of his hours calls a crew member %s, as the list does', (fullName, initials) => {
  const person = toPerson({ __typename: 'TeamMember', id: '1', customId: null, fullName });
  expect([formatUserName(person.firstName, person.lastName), getInitials(person)]).toEqual([fullName, initials]);
});
