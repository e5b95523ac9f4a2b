import { useIntl, type TextKey } from '@/i18n';
import { useLocationPermissions, useUserData } from './useRole';

/** The tabs of a field's details. */
export const FieldDetailsTab = {
  FieldNotes: 'FieldNotes',
  Compliance: 'Compliance',
  Jobs: 'Jobs',
  Crops: 'Crops',
  Harvest: 'Harvest',
  Yield: 'Yield',
  WorkLogHours: 'WorkLogHours',
  Cost: 'Cost',
  Profit: 'Profit',
} as const;
export type FieldDetailsTab = (typeof FieldDetailsTab)[keyof typeof FieldDetailsTab];

/** Those that the user may see, in their order. */
export function useTimelineTabs(showEconomics: boolean) {
  const { t } = useIntl();
  const { isAdvisor, isDriver } = useUserData();
  const { canViewHarvest } = useLocationPermissions();
  const tabs: [FieldDetailsTab, TextKey, boolean][] = [
    ['FieldNotes', 'fields.timeline.tabs.fieldNotes', true],
    ['Compliance', 'fields.timeline.tabs.compliance', !isDriver],
    ['Jobs', 'fields.timeline.tabs.jobs', true],
    ['Harvest', 'fields.timeline.tabs.harvest', canViewHarvest],
    ['Yield', 'fields.timeline.tabs.yield', canViewHarvest],
    ['Profit', 'fields.timeline.tabs.profit', showEconomics],
    ['WorkLogHours', 'fields.timeline.tabs.hours', showEconomics],
    ['Cost', 'fields.timeline.tabs.cost', showEconomics],
    ['Crops', 'fields.timeline.tabs.crop', !isAdvisor],
  ];
  const shown = tabs.filter(([, , isShown]) => isShown);
  return { timelineTabKeys: shown.map(([key]) => key), timelineTabs: shown.map(([, label]) => t(label)) };
}
