import type { Context } from '../../context';
import type { ReportFormat, Resolvers } from '../../schema/types';
import { REPORT_REQUESTS, SAVED_REPORTS, type AskedReport } from './records';

interface Asked {
  locationId: string;
  format: ReportFormat;
  email: string;
}

/** The file is written afterwards, by `writer.ts`. */
function askFor(
  { locationId: farmId, format, email }: Asked,
  { store, callerId }: Context,
  report: AskedReport,
): boolean {
  const request = { farmId, accountId: callerId, format, email, report };
  store.add(REPORT_REQUESTS, { ...request, asked: JSON.stringify(request) });
  return true;
}

const keep = (farmId: string, { store, callerId }: Context, report: AskedReport) =>
  store.add(SAVED_REPORTS, { farmId, accountId: callerId, report });

export const reports: Resolvers = {
  Mutation: {
    requestSprayReportEmail: (_, { input, ...asked }, context) => askFor(asked, context, { type: 'SPRAYING', input }),
    requestFertilizerReportEmail: (_, { input, ...asked }, context) =>
      askFor(asked, context, { type: 'FERTILIZER', input }),
    requestProductInventoryReportEmail: (_, { input, ...asked }, context) =>
      askFor(asked, context, { type: 'PRODUCT_INVENTORY', input }),
    requestHarvestReportEmail: (_, { input, ...asked }, context) => askFor(asked, context, { type: 'YIELD', input }),

    saveSprayReportParams: (_, { locationId, input }, context) =>
      keep(locationId, context, { type: 'SPRAYING', input }),
    saveFertilizerReportParams: (_, { locationId, input }, context) =>
      keep(locationId, context, { type: 'FERTILIZER', input }),
    saveProductInventoryReportParams: (_, { locationId, input }, context) =>
      keep(locationId, context, { type: 'PRODUCT_INVENTORY', input }),
    saveHarvestReportParams: (_, { locationId, input }, context) => keep(locationId, context, { type: 'YIELD', input }),

    /** Two may do it, and an answer may get lost: it is no error to delete what is deleted. */
    deleteSavedReportParams(_, { locationId, id }, { store }) {
      if (store.get(SAVED_REPORTS, id)?.farmId === locationId) store.remove(SAVED_REPORTS, id);
      return true;
    },
  },
};
