import { expect, test } from 'vitest';
import { splitByScript } from './scripts';

test.each([
  ['Żółć, Nguyễn Đức · 5 °C', ['Żółć, Nguyễn Đức · 5 °C']],
  ['Καλογεράκη (ΑΕ)', ['Greek Καλογεράκη', ' (', 'Greek ΑΕ', ')']],
  ['عبد الله Hansen', ['Arabic عبد الله', ' Hansen']], // laid out as one, or its words change places
  ['राम श्रेष्ठ, สมชาย', ['Devanagari राम श्रेष्ठ', ', ', 'Thai สมชาย']],
  ['1. 王小明（甲）', ['1. ', 'Han 王小明（甲）']],
  ['김민준 Hansen', ['Hangul 김민준', ' Hansen']],
  ['佐々木 さくら・ケーキ', ['Han 佐々木', ' ', 'Hiragana さくら・', 'Katakana ケーキ']],
])('%s is written with fonts that have its letters', (text, expected) => {
  const parts = splitByScript(text);
  expect(parts.map(({ text: part, script }) => (script ? `${script} ${part}` : part))).toEqual(expected);
});
