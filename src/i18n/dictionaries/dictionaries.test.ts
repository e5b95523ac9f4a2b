/*
 * Guards the translations in two steps. The first test loads the record of a locale, drops its
 * country names and has `findFaults` compare the remaining texts with `english`, granting only
 * what `deviations` lists for that locale. The second part tries `findFaults` itself on a tiny
 * dictionary, one kind of fault at a time, so that an empty list in the first test can be relied
 * on. Faults are plain strings that begin with the key of the text, so a failing run names the
 * places to mend.
 */
import { describe, expect, test } from 'vitest';
import { SUPPORTED_APP_LOCALES } from '../locales';
import { loadRecord } from '../records';
import { deviations } from './deviations';
import { english } from './en';
import { findFaults, type Deviations } from './findFaults';

/**
 * A locale added to the supported ones is compared without a change here; 'nn' alone is left out,
 * so nothing in this test looks at its texts.
 */
const locales = SUPPORTED_APP_LOCALES.filter((locale) => locale !== 'nn');

test.each(locales)('the dictionary "%s" fits the English one', async (locale) => {
  // The loaded texts also carry `countries`, which `english` does not have. Left in, it would
  // count as not in the base.
  const { countries: _, ...dictionary } = (await loadRecord(locale)).texts;
  // A record that holds nothing besides country names passes without any comparison, so a green
  // result does not prove that a language is translated.
  const isWritten = Object.keys(dictionary).length > 0;
  // Comparing with an empty list, not with a flag, makes a failure print all faults at once. For a
  // locale without an entry in `deviations` the third argument is undefined, and nothing is
  // excused.
  if (isWritten) expect(findFaults(english, dictionary, deviations[locale])).toEqual([]);
});

describe('findFaults', () => {
  // Small, but with one example of what is checked: an outer blank in 'Hey ', a bold span, a
  // placeholder, a line break and a group with count forms. The expected faults below depend on
  // these details; without the blank after 'Hey', for example, the row about the lost blank would
  // find nothing.
  const base = {
    title: 'Jobs',
    start: { hello: 'Hey ', question: '<bold>{{name}}</bold>, ready?\nThen go.' },
    fields: { one: '1 field', other: '{{count}} fields' },
  };

  // A row holds its name, the dictionary, the expected faults in their exact order and, if needed,
  // the permitted deviations. Spreading `base` first keeps its order of names even where a later
  // entry replaces a text, so `{ ...base, title: 'Arbeiten' }` still starts with `title`. The
  // spread is shallow: a changed `fields` must list both count forms again, or the left out one is
  // reported as missing, as in the second row.
  test.each<[string, object, string[], Deviations?]>([
    ['a good translation', { ...base, title: 'Arbeiten' }, []],
    ['a missing text', { ...base, fields: { one: '1 Feld' } }, ['fields.other: missing']],
    [
      'a missing group',
      { title: 'Arbeiten', start: base.start },
      ['fields: missing', 'fields.one: missing', 'fields.other: missing'],
    ],
    [
      'another order',
      { ...base, fields: { other: '{{count}}', one: '1' } },
      ['fields.other: in another place than in the base'],
    ],
    ['alphabetical order', { fields: base.fields, start: base.start, title: 'Arbeiten' }, [], { isAlphabetical: true }],
    ['a new text', { ...base, more: 'Mehr' }, ['more: not in the base']],
    ['a text of its own', { ...base, more: 'Mehr' }, [], { ownTexts: ['more'] }],
    [
      'a text for a group',
      { ...base, fields: 'Felder' },
      ['fields.one: missing', 'fields.other: missing', 'fields: a text for a group, or a group for a text'],
    ],
    ['an empty text', { ...base, title: '' }, ['title: empty']],
    [
      'a translated placeholder',
      { ...base, fields: { one: '1 Feld', other: '{{zahl}} Felder' } },
      ['fields.other: other placeholders'],
    ],
    ['half a placeholder', { ...base, title: 'Arbeiten {{count}' }, ['title: broken mark "{"']],
    ['a lost blank', { ...base, start: { ...base.start, hello: 'Hallo' } }, ['start.hello: other outer blanks']],
    [
      'a lost tag and line break',
      { ...base, start: { ...base.start, question: '{{name}}</bold>, bereit? Dann los.' } },
      [
        'start.question: broken mark "</bold>"',
        'start.question: other line breaks',
        'start.question: other bold spans',
      ],
    ],
    [
      'a sentence built otherwise',
      { ...base, start: { ...base.start, hello: 'Hallo' } },
      [],
      { builtOtherwise: ['start.hello'] },
    ],
  ])('%s', (_, dictionary, faults, allowed) => {
    // The cast is needed because many rows break the shape of `base` on purpose. Rows with three
    // entries leave `allowed` undefined, which is the strict comparison.
    expect(findFaults(base, dictionary as typeof base, allowed)).toEqual(faults);
  });
});
