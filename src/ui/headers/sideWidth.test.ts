import { expect, test } from 'vitest';
import { getSideWidth, getTitleSize, placeTitle } from './sideWidth';

test.each([
  ['makes room for a short text', 'Save', undefined, 390, 78],
  ['adds exact widths up before it rounds', 'Сохранить', undefined, 390, 124],
  ['leaves the title a third of a narrow window', 'Сохранить', undefined, 320, 106],
  ['an action wins over the width asked for', 'Save', 20, 390, 78],
  ['other elements get the width asked for', undefined, 90, 390, 90],
  ['nothing asked for leaves the ordinary shares', undefined, undefined, 390, undefined],
  ['nor does a width of 0', undefined, 0, 390, undefined],
])('%s', (_, text, sideSize, windowWidth, expected) => {
  expect(getSideWidth(text, sideSize, windowWidth)).toBe(expected);
});

test.each([
  ['Weather stations', 234, 18],
  ['Configure the irrigation', 180, 17],
  ['Multi-location summary', 182, 17],
  ['Konfiguration der Bewässerungsanlagen und Ventile', 234, 16],
])('the title "%s" in %i points is drawn at size %i', (title, room, expected) => {
  expect(getTitleSize(title, 18, room)).toBe(expected);
});

test.each([
  ['Kunden', 'Neu hinzufügen', 390, 'middle'],
  ['Kunden', 'Neu hinzufügen', 320, 'between'],
  ['Kistengrößen für die Ernte', 'Neu hinzufügen', 390, 'between'],
  ['Bewässerungszonen', 'Hinzufügen', 390, 'between'],
  ['Bewässerungszonen', 'Hinzufügen', 320, 'below'],
  ['Types d’intervention personnalisés', 'Ajouter', 390, 'middle'],
  ['Types d’intervention personnalisés', 'Ajouter', 320, 'between'],
  ['Weather stations', undefined, 320, 'middle'],
])('no button lies over the title "%s": beside "%s" in %i points it stands %s', (title, action, width, expected) => {
  const sideWidth = getSideWidth(action, undefined, width);
  const rightWidth = getSideWidth(action, undefined, Infinity) ?? 0;
  expect(placeTitle(title, { width, sideWidth, leftWidth: 56, rightWidth }).place).toBe(expected);
});
