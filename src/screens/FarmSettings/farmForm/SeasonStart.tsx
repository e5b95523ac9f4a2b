import { useCurrentDate } from '@/lib/useCurrentDate';
import { dayFromApiFormat } from '@/lib/dates';
import { useIntl } from '@/i18n';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { CalendarIconNew } from '@/ui/icons';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { DateSelectModal } from './DateSelectModal';
import { toCutOffDate } from './logic';

type SeasonStartProps = {
  /** "08-01" is the first of August. */
  value: string;
  onChange: (value: string) => void;
  disabled: boolean;
};

/** The day on which the farm's year begins */
export function SeasonStart({ value, onChange, disabled }: SeasonStartProps) {
  const { t, format } = useIntl();
  const { visible, open, close } = useModalControls();
  const day = `${useCurrentDate().getFullYear()}-${value}`;
  return (
    <>
      <InputOutlinedButton
        label={t('location.createLocation.fields.seasonCutoffDate')}
        value={format(dayFromApiFormat(day), 'LLL d')}
        disabled={disabled}
        append={<CalendarIconNew />}
        onPress={open}
      />
      <DateSelectModal
        visible={visible}
        date={day}
        onRequestClose={close}
        onSubmit={(chosen) => {
          onChange(toCutOffDate(chosen));
          close();
        }}
      />
    </>
  );
}
