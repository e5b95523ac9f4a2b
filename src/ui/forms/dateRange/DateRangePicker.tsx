import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { LightButton } from '../../controls/buttons';
import { ActionButton } from '../../headers/buttons';
import { AppHeader } from '../../headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '../../layout';
import { hitSlop } from '../../touch/hitSlop';
import { tellMissing } from '../missing';
import { DateRangeInput } from './DateRangeInput';
import { type DateRangeFilter, getDefaultRange, isWholeSpan } from './dateRange';
import { isRangeInOrder } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { QuickDateRanges } from './QuickDateRanges';
import type { DateRange } from './quickRanges';

/** The parameters of the route "PickDateRange". */
export type PickDateRangeParams = DateRangeFilter & {
  /** Receives the range, or nothing when it is the filter's whole span. */
  onSave: (dateFrom?: string, dateTo?: string) => void;
  hint?: string;
};

type DateRangePickerProps = PickDateRangeParams & {
  seasons: Record<string, DateRange>;
  /** The earliest start of a filter that names none. It may arrive late. */
  farmCreatedAt?: string;
  onClose: () => void;
};

/** The whole screen in which a filter's range is picked. */
export function DateRangePicker({ onSave, hint, seasons, farmCreatedAt, onClose, ...filter }: DateRangePickerProps) {
  const { t } = useIntl();
  const [now] = useState(() => getNow().toISOString());
  const [range, setRange] = useState(() => getDefaultRange(filter, farmCreatedAt, now));
  const change = (dateFrom: string, dateTo: string) => setRange({ dateFrom, dateTo });
  /** Back to what the filter has. Where that is shown already, to its whole span: else nothing would take it off. */
  const reset = () => {
    const held = getDefaultRange(filter, farmCreatedAt, now);
    const isHeld = range.dateFrom === held.dateFrom && range.dateTo === held.dateTo;
    const { minimumDate, maximumDate } = filter;
    setRange(isHeld ? getDefaultRange({ minimumDate, maximumDate }, farmCreatedAt, now) : held);
  };

  const save = () => {
    if (isWholeSpan(range, filter, farmCreatedAt, now)) onSave();
    else onSave(range.dateFrom, range.dateTo);
    onClose();
  };

  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        modal
        title={t('notes.modals.dateRange')}
        backHandler={onClose}
        headerRight={
          <ActionButton
            greyBecause={tellMissing([!isRangeInOrder(range.dateFrom, range.dateTo) && t('notes.modals.dateRange')])}
            onPress={save}
          >
            {t('labels.save')}
          </ActionButton>
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[COLUMN, styles.content]}>
        <QuickDateRanges {...range} onChange={change} seasons={seasons} />
        <DateRangeInput {...range} onChange={change} maximumDate={filter.maximumDate} hint={hint} />
        <LightButton hitSlop={hitSlop(8)} onPress={reset} style={styles.reset}>
          {t('labels.reset')}
        </LightButton>
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 8 },
  reset: { alignSelf: 'flex-end', marginTop: 8 },
});
