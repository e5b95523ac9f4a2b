import { View } from 'react-native';
import { useLocation, useLocationPermissions } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { formatDuration } from '@/farm/timesheets/durations';
import {
  useCreateTimesheetSettings,
  useEditTimesheetSettings,
  useReadTimesheetSettings,
  useTimesheetSettings,
} from '@/farm/timesheets/settings';
import { type TextKey, useIntl } from '@/i18n';
import { AppSwitch } from '@/ui/controls/AppSwitch';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import { FormScreen } from '@/ui/FormScreen';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { CurrencyPicker } from '@/ui/forms/pickers/CurrencyPicker';
import { choiceField, textField } from '@/ui/forms/record/form';
import { NumberField } from '@/ui/forms/record/NumberField';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import {
  LUNCH_BREAKS,
  makeTimeSettingsInput,
  MIN_DURATIONS,
  NO_SETTINGS,
  type TimeSettings,
  toTimeSettingsDraft,
  withStored,
} from './logic';

/** What an hour of work costs, and how long lunch is */
export function TimeSettingsScreen() {
  const { t } = useIntl();
  const { data, error, refetch } = useTimesheetSettings();
  if (data) return <SettingsForm settings={data.getTimesheetSettings ?? NO_SETTINGS} />;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('timeSettings.title')} />
      <ScreenLoader title={t('timeSettings.loadingText')} error={error} onRetry={refetch} />
    </SafeScreenContainer>
  );
}

function SettingsForm({ settings }: { settings: TimeSettings }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { canManageFarm } = useLocationPermissions();
  const disabled = !canManageFarm;
  const readSettings = useReadTimesheetSettings();
  const locationId = useLocation().id;
  // A change of them names nothing but the farm.
  const toRecord = ({ id, ...held }: TimeSettings) => ({ ...held, id: locationId, isStored: id !== '' });
  const form = useEditedRecord(
    toRecord(settings),
    async () => toRecord((await readSettings()) ?? NO_SETTINGS),
    toTimeSettingsDraft,
  );
  const { values, change, saveLatest } = form;

  const { save } = useSave();
  const tellSaved = useTellSaved();
  const create = useCreateTimesheetSettings();
  const edit = useEditTimesheetSettings();
  const submit = () =>
    save(
      () =>
        saveLatest((latest, { isStored }) => {
          const input = makeTimeSettingsInput(latest);
          return isStored ? edit({ input }) : create({ input });
        }),
      'errors.editTimesheetSettings.message',
      () => {
        tellSaved();
        navigation.goBack();
      },
    );
  return (
    <FormScreen
      title={t('timeSettings.title')}
      action={canManageFarm ? { label: t('labels.save'), onPress: submit } : undefined}
    >
      <SectionTitle title="timeSettings.form.pricePerHour.title" note="timeSettings.form.pricePerHour.subtitle" />
      <View style={sideBySide.row}>
        <NumberField
          label={t('timeSettings.form.pricePerHour.placeholder')}
          disabled={disabled}
          containerStyle={sideBySide.long}
          {...textField(form, 'pricePerHour')}
        />
        <CurrencyPicker
          label={t('labels.currency')}
          disabled={disabled}
          containerStyle={sideBySide.short}
          {...choiceField(form, 'currency')}
        />
      </View>
      <SectionTitle
        line
        title="timeSettings.form.lunchTime.title"
        note="timeSettings.form.lunchTime.subTitle"
        action={
          <AppSwitch
            accessibilityLabel={t('timeSettings.form.lunchTime.title')}
            value={values.subtractLunchTime}
            onValueChange={(subtractLunchTime) => change({ subtractLunchTime })}
            disabled={disabled}
          />
        }
      />
      {values.subtractLunchTime && (
        <>
          <MinutesPicker
            title="timeSettings.form.minDurationForSubtractingLunch"
            options={withStored(MIN_DURATIONS, values.minDurationForSubtractingLunch)}
            disabled={disabled}
            {...choiceField(form, 'minDurationForSubtractingLunch')}
          />
          <MinutesPicker
            title="timeSettings.form.lunchTimeDuration"
            options={withStored(LUNCH_BREAKS, values.lunchTimeDuration)}
            disabled={disabled}
            {...choiceField(form, 'lunchTimeDuration')}
          />
        </>
      )}
    </FormScreen>
  );
}

type MinutesPickerProps = {
  title: TextKey;
  options: readonly string[];
  value: string;
  onChange: (minutes: string) => void;
  disabled: boolean;
};

function MinutesPicker({ title, options, ...rest }: MinutesPickerProps) {
  const { t } = useIntl();
  return (
    <AppPicker
      {...rest}
      label={t(title)}
      header={<OptionsHeader title={t(title)} />}
      data={options.map((minutes) => ({ id: minutes, value: formatDuration(t, Number(minutes)) }))}
    />
  );
}
