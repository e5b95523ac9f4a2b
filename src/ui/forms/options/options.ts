import type { ReactNode } from 'react';
import { PixelRatio } from 'react-native';
import { BAR_TEXT } from '../../AppText';

export type OptionEntry<Ref = unknown> = {
  id: string;
  value: ReactNode;
  /** Lines under the title. */
  secondaryText?: string | string[] | null;
  /** Why it can't be chosen */
  greyBecause?: string;
  appendRight?: ReactNode;
  /** The record behind the option: with this key the list reports whole options instead of ids. */
  ref?: Ref;
};

export const MIN_ITEM_HEIGHT = 48;
export const PADDING_VERTICAL = 8;
export const TITLE_HEIGHT = 24;
export const SECONDARY_HEIGHT = 20;
export const FOOTER_HEIGHT = 56;
export const PICKER_HIT_SLOP = { top: 8, right: 8, bottom: 8, left: 8 };

const toLines = (text: OptionEntry['secondaryText']): string[] => (Array.isArray(text) ? text : text ? [text] : []);

export const getSecondaryLines = (option: OptionEntry): string[] => toLines(option.secondaryText).filter(Boolean);

/** How far the device's texts make those of a row grow */
const textScale = Math.min(PixelRatio.getFontScale(), BAR_TEXT.maxFontSizeMultiplier);

/** A row's height follows from its data, so a list of thousands opens at any row without measuring one. */
export const getItemSize = ({ secondaryText }: Pick<OptionEntry, 'secondaryText'>): number =>
  Math.max(
    MIN_ITEM_HEIGHT,
    (TITLE_HEIGHT + toLines(secondaryText).length * SECONDARY_HEIGHT) * textScale + 2 * PADDING_VERTICAL,
  );

export function itemLayoutGetter(options: ArrayLike<OptionEntry> | null | undefined, index: number) {
  if (!options) return { length: 0, offset: 0, index };
  let offset = 0;
  for (let before = 0; before < Math.min(index, options.length); before++) offset += getItemSize(options[before]);
  return { length: options[index] ? getItemSize(options[index]) : 0, offset, index };
}

export const getIsValueExist = (multiple?: boolean, values?: string[] | null, value?: string | null): boolean =>
  multiple ? Boolean(values?.length) : Boolean(value);

/** Takes the id out of the list, or adds it at the end. */
export const toggleId = (ids: string[] | null | undefined, id: string): string[] =>
  ids?.includes(id) ? ids.filter((held) => held !== id) : [...(ids ?? []), id];

export const toggleOption = <Ref>(options: OptionEntry<Ref>[] | null | undefined, option: OptionEntry<Ref>) =>
  options?.some(({ id }) => id === option.id)
    ? options.filter(({ id }) => id !== option.id)
    : [...(options ?? []), option];
