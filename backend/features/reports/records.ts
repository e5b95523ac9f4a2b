import type {
  FertilizerReportInput,
  HarvestReportInput,
  ProductInventoryReportInput,
  ReportFormat,
  SprayReportInput,
} from '../../schema/types';
import { kind } from '../../store/store';

/** What is asked for each type of report */
interface Inputs {
  SPRAYING: SprayReportInput;
  FERTILIZER: FertilizerReportInput;
  YIELD: HarvestReportInput;
  PRODUCT_INVENTORY: ProductInventoryReportInput;
}

export type ReportType = keyof Inputs;

export type AskedReport = { [Type in ReportType]: { type: Type; input: Inputs[Type] } }[ReportType];

/** Somebody waits for a report. */
export interface ReportRequestRecord {
  farmId: string;
  accountId: string;
  format: ReportFormat;
  email: string;
  report: AskedReport;
  /** All of it as a text. Whoever lost the answer may correct the address and ask again: that is another report. */
  asked: string;
  /** The same text, once this was written and mailed */
  written?: string;
}

export const REPORT_REQUESTS = kind<ReportRequestRecord>('reportRequest');

/** Choices for a report that somebody keeps */
export const SAVED_REPORTS = kind<{ farmId: string; accountId: string; report: AskedReport }>('savedReport');
