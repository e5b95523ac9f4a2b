import { render, screen, waitFor } from '@testing-library/react';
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

test('turns to the page that is asked for, and stays where no title fits', async () => {
  const cards: StatsCardContent[] = ['Jobs', 'Notes', 'Hours'].map((title) => ({ title, stats: [] }));
  const { container, rerender } = render(<StatsCards cards={cards} />);
  const getPage = () => Math.max(...[...container.querySelectorAll('*')].map((part) => part.scrollLeft)) / 390;
  expect(getPage()).toBe(0);
  rerender(<StatsCards cards={cards} filterBy="Hours" />);
  await waitFor(() => expect(getPage()).toBe(2));
  rerender(<StatsCards cards={cards} filterBy="Sales" />);
  await new Promise((done) => setTimeout(done, 50));
  expect(getPage()).toBe(2);
});
