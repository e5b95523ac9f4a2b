import { expect, test } from 'vitest';
import type { UserLocation } from '@/core/currentFarm';
import { getBadgeText } from '../farmHeader/badgeText';
import { listFarms } from './listFarms';

const farm = (name: string, owner: Partial<NonNullable<UserLocation['owner']>> | null) =>
  ({ name, owner }) as UserLocation;

test('farms stand by name, with the owner where that is somebody else', () => {
  const farms = [
    farm('Østgård', { id: '2', firstName: 'Kari', lastName: 'Lunde' }),
    farm('Åsen', { id: '3', firstName: '', lastName: '', email: 'owner@example.com' }),
    farm('elm', { id: '1', firstName: 'Me' }),
    farm('Birch', null),
  ];
  expect(listFarms(farms, '1').map(({ name, subtitle }) => [name, subtitle])).toEqual([
    ['Åsen', 'owner@example.com'],
    ['Birch', undefined],
    ['elm', undefined],
    ['Østgård', 'Kari Lunde'],
  ]);
});

test('the bell counts to nine', () => {
  expect([undefined, 0, 7, 9, 10].map(getBadgeText)).toEqual(['', '', '7', '9', '9+']);
});
