import { StyleSheet } from 'react-native';
import { SelectableWorker } from '@/farm/teams/SelectableWorker';
import type { Timesheet } from '@/farm/timesheets/data';
import { getWorker } from '@/farm/timesheets/worker';

/** Whose hours a form is about, where nobody else can be chosen */
export const OnlyWorker = ({ timesheet }: { timesheet: Timesheet }) => (
  <SelectableWorker worker={getWorker(timesheet)} selected style={styles.row} />
);

const styles = StyleSheet.create({ row: { marginBottom: 24 } });
