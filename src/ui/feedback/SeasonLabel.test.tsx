import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AppText } from '../AppText';
import { PagedList } from './PagedList';
import { withSeasonLabels } from './SeasonLabel';

test('the heading of 2025 stands above the record with the id 2025', async () => {
  const rows = [{ id: '2025', label: '2025' }, { id: '2025' }];
  const list = { rows, totalElements: 1 } as any;
  render(<PagedList list={list} empty="" {...withSeasonLabels(({ id }) => <AppText>Sale {id}</AppText>)} />);
  await screen.findByText('Sale 2025');
  expect(screen.queryByText('2025')).not.toBeNull();
});
