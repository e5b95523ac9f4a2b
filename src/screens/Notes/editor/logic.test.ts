import { expect, test } from 'vitest';
import { makeNewNote, makeNoteInput, toNoteDraft, type EditedNote } from './logic';

const point = { __typename: 'Coordinate', x: 11, y: 60 };
const moth = { id: '7', name: 'Codling moth', type: null, description: null, createdAt: null };
const common = { point: null, shareWithAdvisor: true, causeIds: [] };
const regular = { ...common, labels: [], aiComment: null };
const monitoring = { ...common, description: '', point: { x: 11, y: 60 }, causeIds: ['7'], category: 'ESTIMATE' };

test.each<[string, Partial<EditedNote>, object, boolean, object | null]>([
  ['a text', {}, { text: ' Aphids ' }, false, { ...regular, description: ' Aphids ' }],
  ['blanks', {}, { text: ' \n' }, false, null],
  ['advice alone', {}, { aiComment: 'Healthy' }, false, { ...regular, description: '', aiComment: 'Healthy' }],
  [
    'a text with all that belongs to it, and a count',
    { point, fieldNoteCauses: [moth], labels: ['Frost'] },
    { text: 'a', amount: '3' },
    false,
    { ...regular, description: 'a', point: { x: 11, y: 60 }, causeIds: ['7'], labels: ['Frost'] },
  ],
  [
    'a count with labels and advice',
    { point, fieldNoteCauses: [moth], labels: ['Frost'], aiComment: 'Healthy', category: 'TRAPPING' },
    { amount: '2,5' },
    true,
    { ...monitoring, category: 'TRAPPING', amount: 2.5 },
  ],
  ['a count that found none', { point, fieldNoteCauses: [moth] }, { amount: '0' }, true, { ...monitoring, amount: 0 }],
  ['no count', { point, fieldNoteCauses: [moth] }, {}, true, null],
  ['a count of less than nothing', { point, fieldNoteCauses: [moth] }, { amount: '-1' }, true, null],
  ['a count of nothing in particular', { point }, { amount: '1' }, true, null],
  ['a count without a place', { fieldNoteCauses: [moth] }, { amount: '1' }, true, null],
])('%s', (_, held, typed, isMonitoring, input) => {
  const draft = { ...toNoteDraft({ ...makeNewNote({}), ...held }), ...typed };
  expect(makeNoteInput(draft, isMonitoring)).toEqual(input);
  expect(makeNoteInput(draft, isMonitoring, '4')).toEqual(input && { ...input, fieldId: '4' });
});
