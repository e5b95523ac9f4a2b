import type { Resolvers } from '../schema/types';

const noPage = () => ({ totalElements: 0, totalPages: 0, timesheets: [] });

/** Lists that the app's first screens ask for. Each goes from here when its feature is built. */
export const upcoming: Resolvers = {
  Query: {
    getTimesheets: noPage,
  },
};
