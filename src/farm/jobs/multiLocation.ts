import { useIntl } from '@/i18n';

/** The kinds of places to mark that everybody knows. Any other name was typed. */
export const MultiLocationJobTypeEnum = {
  DeadPlants: 'DEAD_PLANTS',
  MaintenanceNeeded: 'MAINTENANCE_NEEDED',
} as const;
export type MultiLocationJobTypeEnum = (typeof MultiLocationJobTypeEnum)[keyof typeof MultiLocationJobTypeEnum];

const isDefaultMultiLocationJobName = (name: string | null | undefined): name is MultiLocationJobTypeEnum =>
  Object.values<string | null | undefined>(MultiLocationJobTypeEnum).includes(name);

export function useMultiLocationJobName(name: string | null | undefined): string {
  const { t } = useIntl();
  return isDefaultMultiLocationJobName(name) ? t(`jobs.configureMultiLocation.selectTypeModal.${name}`) : (name ?? '');
}
