import { badInput } from '../../errors';
import type { LocationTypeEnum, Resolvers, VarietyCategory } from '../../schema/types';
import { callerOf } from '../people/accounts';
import { cropName, CROPS } from './crops';

type Category = Omit<VarietyCategory, 'localizedName'> & { names: string[] };

const CATALOGUES: LocationTypeEnum[] = ['GLOBAL', 'SIEX', 'SWISS'];

/** The crop categories of all catalogues. They are the same for everybody and never change. */
const CATEGORIES = new Map<string, Category>(
  CATALOGUES.flatMap((discriminator) =>
    CROPS.map(({ key, group, eppoCode, faoCode, names, number }) => {
      const id = categoryId(discriminator, key);
      const codes = {
        eppoCode,
        faoCode,
        siexCode: discriminator === 'SIEX' ? String(number) : null,
        swissCode: discriminator === 'SWISS' ? String(500 + number) : null,
      };
      const name = names[0];
      return [
        id,
        { id, discriminator, name, label: name, categoryType: 'CROP', categoryGroup: group, names, ...codes },
      ];
    }),
  ),
);

export function categoryId(catalogue: LocationTypeEnum, crop: string): string {
  return `${catalogue.toLowerCase()}-${crop}`;
}

export function categoryOf(id: string): Category {
  const category = CATEGORIES.get(id);
  if (!category) throw badInput(`There is no crop category "${id}"`);
  return category;
}

export const categories: Resolvers = {
  Query: {
    getCategories(_, { filterBy }) {
      const all = [...CATEGORIES.values()];
      return filterBy?.discriminator ? all.filter((one) => one.discriminator === filterBy.discriminator) : all;
    },
  },
  VarietyCategory: {
    localizedName: ({ names }: Category, _, context) => cropName(names, callerOf(context).locale),
  },
};
