import { expect, test } from 'vitest';
import { elevation } from './elevation';

test('each platform gets the shadow it understands', () => {
  expect(elevation(6, 'android')).toEqual({ elevation: 6 });
  expect(elevation(6, 'ios')).toMatchObject({ shadowOffset: { height: 3 }, shadowOpacity: 0.27, shadowRadius: 4.65 });
  expect(elevation(7, 'web')).toEqual({ boxShadow: '0 12px 32px rgba(0, 0, 0, 0.58)' });
});

test('a level without a shadow is a programming error where levels are looked up', () => {
  expect(() => elevation(0, 'ios')).toThrow('Unknown elevation 0 for iOS');
  expect(elevation(8, 'android')).toEqual({ elevation: 8 });
});
