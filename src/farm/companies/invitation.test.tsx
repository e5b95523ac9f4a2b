import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { useHasPendingEnterpriseInvitation } from './invitation';

const Answer = () => <>{`asked: ${useHasPendingEnterpriseInvitation()}`}</>;

test.each([
  ['neighbour', true],
  ['farmer', false],
])('%s starts with the request of a company: %s', async (person, isAsked) => {
  openScreen(Answer as never, undefined, { person });
  expect(await screen.findByText(`asked: ${isAsked}`)).toBeDefined();
});

test('whoever is out of reach starts without the answer', async () => {
  const { line } = openScreen(Answer as never, undefined, { person: 'neighbour' });
  line.meanwhile = { PendingInvitations: () => (line.isCut = true) };
  expect(await screen.findByText('asked: false')).toBeDefined();
});
