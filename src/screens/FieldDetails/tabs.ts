import { type ComponentType, createElement } from 'react';
import type { FieldDetailsTab } from '@/core/currentFarm';
import type { Field } from '@/farm/fields/types';
import { ComplianceTab } from './compliance/ComplianceTab';
import { CostTab } from './cost/CostTab';
import { ProfitTab } from './profit/ProfitTab';
import { CropsTab } from './timeline/crops/CropsTab';
import { HarvestTab } from './timeline/HarvestTab';
import { JobsTab } from './timeline/JobsTab';
import { NotesTab } from './timeline/notes/NotesTab';
import { WorkLogHoursTab } from './timeline/seasons/WorkLogHoursTab';
import { YieldTab } from './timeline/seasons/YieldTab';

type Tab = ComponentType<{ field: Field }>;

/** For pages of rows: until those of another field are there, the list would show the former one's under its name. */
const anewForEach =
  (List: Tab): Tab =>
  ({ field }) =>
    createElement(List, { key: field.id, field });

/** Only the chosen one is there, and reads what it shows. */
export const tabs: Record<FieldDetailsTab, Tab> = {
  FieldNotes: anewForEach(NotesTab),
  Compliance: ComplianceTab,
  Jobs: anewForEach(JobsTab),
  Harvest: anewForEach(HarvestTab),
  Yield: YieldTab,
  Profit: ProfitTab,
  WorkLogHours: WorkLogHoursTab,
  Cost: CostTab,
  Crops: CropsTab,
};
