import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { StatsCards, type StatsCardContent } from './StatsCards';
import { type StatsRecord, useSliderAdapter } from './useSliderAdapter';

function Adapted({ records }: { records: StatsRecord[] }) {
  return <StatsCards cards={useSliderAdapter(records)} />;
}

test('shows the figures of the server under the names of their periods', () => {
  const stats = [
    { period: 'TODAY', value: 3 },
    { period: 'CURRENT_SEASON', value: 12345 },
  ];
  render(<Adapted records={[{ name: 'Jobs', type: 'JOBS_COUNT', stats }]} />);
  for (const text of ['Jobs', '3', 'Planned today', '12 345', 'Done this season'])
    expect(screen.getByText(text)).toBeTruthy();
});

test('a pressed cell says whether it was active; one without an id says nothing', () => {
  const onPress = vi.fn();
  const stats = [
    { id: 'TODAY', label: 'today', labelValue: '3', onPress, active: true },
    { label: 'this week', labelValue: '12', onPress },
  ];
  render(<StatsCards cards={[{ title: 'Jobs', stats }]} />);
  screen.getByText('this week').click();
  expect(onPress).not.toHaveBeenCalled();
  screen.getByText('today').click();
  expect(onPress.mock.calls).toEqual([['TODAY', true]]);
});

test('turns to the page that is asked for, and stays where no title fits', () => {
  const cards: StatsCardContent[] = ['Jobs', 'Notes', 'Hours'].map((title) => ({ title, stats: [] }));
  const activePage = () =>
    screen.getAllByRole('button').findIndex((dot) => dot.getAttribute('aria-selected') === 'true');
  const { rerender } = render(<StatsCards cards={cards} />);
  expect(activePage()).toBe(0);
  rerender(<StatsCards cards={cards} filterBy="Hours" />);
  expect(activePage()).toBe(2);
  rerender(<StatsCards cards={cards} filterBy="Sales" />);
  expect(activePage()).toBe(2);
});
