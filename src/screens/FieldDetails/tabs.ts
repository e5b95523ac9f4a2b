import type { ComponentType } from 'react';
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

/** Only the chosen one is there, and reads what it shows. */
export const tabs: Record<FieldDetailsTab, ComponentType<{ field: Field }>> = {
  FieldNotes: NotesTab,
  Compliance: ComplianceTab,
  Jobs: JobsTab,
  Harvest: HarvestTab,
  Yield: YieldTab,
  Profit: ProfitTab,
  WorkLogHours: WorkLogHoursTab,
  Cost: CostTab,
  Crops: CropsTab,
};
