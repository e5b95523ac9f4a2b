import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import type { FieldNote } from '@/farm/notes/data';
import { press } from '@/lib/testing/press';
import { MonitoringNoteScreen } from './MonitoringNoteScreen';

const count = (day: string, amount: number, name: string) =>
  ({
    id: day,
    category: 'TRAPPING',
    amount,
    fieldNoteCauses: [{ name }],
    createdAt: `2026-05-${day}T10:00:00`,
  }) as FieldNote;

test.each([
  ['what its title says', 'Codling moth', ['04.057', '03.0540']],
  ['several pests', 'Aphids', ['04.057 Codling moth counted', '03.0540 Aphids counted']],
])('the list of a place with %s', async (_, before, rows) => {
  openScreen(MonitoringNoteScreen, { notes: [count('04', 7, 'Codling moth'), count('03', 40, before)] });
  await press('List');
  expect(screen.getAllByText(/^\d\d\.05$/).map((date) => date.parentElement!.textContent)).toEqual(rows);
});
