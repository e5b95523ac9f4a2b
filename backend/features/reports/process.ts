import { constants, setPriority } from 'node:os';
import { Store } from '../../store/store';
import { composeReport } from './compose';
import { writePdf } from './pdf';
import type { ReportRequestRecord } from './records';
import { writeXlsx } from './xlsx';

/** What `writer.ts` wants of this process */
export interface Order {
  records: ReturnType<Store['share']>;
  request: ReportRequestRecord;
}

export interface WrittenReport {
  title: string;
  bytes: Uint8Array;
}

setPriority(constants.priority.PRIORITY_LOW);

process.once('message', async ({ records, request }: Order) => {
  const report = composeReport(Store.openShared(records), request);
  const bytes = await (request.format === 'PDF' ? writePdf : writeXlsx)(report);
  process.send!({ title: report.title, bytes } satisfies WrittenReport, () => process.disconnect());
});
