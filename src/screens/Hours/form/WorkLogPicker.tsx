import { StyleSheet } from 'react-native';
import { useDurationFormatter } from '@/farm/timesheets/durations';
import type { WorkLogEntry, WorkLogOption } from '@/farm/timesheets/workLogs';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { tellMissing } from '@/ui/forms/missing';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';

type WorkLogPickerProps = {
  options: readonly WorkLogOption[];
  /** All of the day, with what each would take */
  jobs: readonly WorkLogEntry[];
  /** Minutes that the chosen jobs leave for other work */
  rest: number;
  /** What is chosen, with its part of the time */
  entries: readonly WorkLogEntry[];
  totalTime: number;
  onToggle: (id: string) => void;
};

/** What the time was spent on */
export function WorkLogPicker({ options, jobs, rest, entries, totalTime, onToggle }: WorkLogPickerProps) {
  const { t } = useIntl();
  const formatDuration = useDurationFormatter();
  const label = t('timesheets.submitTimesheet.workLogPicker.title');
  const ids = entries.map(({ internalId }) => internalId);

  const getText = (option: WorkLogOption) => {
    const entry = [...entries, ...jobs].find(({ internalId }) => internalId === option.internalId);
    const duration = entry ? formatDuration(entry.duration, option.minutes !== undefined) : '';
    return duration ? `${option.workTypeText} (${duration})` : option.workTypeText;
  };
  const listed = options.filter(({ minutes }) => minutes !== undefined || rest > 0);
  const isToCome = totalTime > 0 && options.length === 0; // on a weak line the jobs of the day take their time
  const chosen = listed.filter(({ internalId }) => ids.includes(internalId)).map(getText);
  return (
    <AppPicker
      label={label}
      header={<OptionsHeader title={label} />}
      data={listed.map((option) => ({ id: option.internalId, value: getText(option) }))}
      multiple
      value={chosen.join(', ')}
      multipleValue={ids}
      formatMultipleValues={() => (
        <AppText numberOfLines={1} style={styles.chosen}>
          {chosen.join(', ')}
        </AppText>
      )}
      onMultipleChange={(changed) => {
        const id = [...changed, ...ids].find((one) => changed.includes(one) !== ids.includes(one));
        if (id) onToggle(id);
      }}
      loading={isToCome}
      warning={totalTime > 0 && chosen.length === 0 && !isToCome}
      greyBecause={tellMissing([totalTime === 0 && t('timesheets.submitTimesheet.workDuration.duration')])}
      disabled={totalTime === 0 || listed.length === 0}
    />
  );
}

const styles = StyleSheet.create({ chosen: { flex: 1, fontSize: 16 } });
