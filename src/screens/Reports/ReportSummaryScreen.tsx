import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProfile } from '@/core/profile';
import { useSave } from '@/core/graphql/useSave';
import {
  useDeleteSavedReport,
  useGetFilteredTotalJobs,
  useRequestReportByType,
  useSaveReportByType,
} from '@/farm/reports/data';
import { isWorkReport } from '@/farm/reports/logic';
import { type TextKey, useIntl } from '@/i18n';
import { parseDateText } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { isEmail } from '@/lib/text';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { showToast } from '@/ui/feedback/ToastLayer';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { StarFilledIcon, StarIcon } from '@/ui/icons';
import { COLUMN } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_BLACK_87 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { useCropNames } from './useCropNames';

const FORMATS = ['PDF', 'XLSX'] as const;
type Format = (typeof FORMATS)[number];

/** What a report will be about, and where to send it */
export function ReportSummaryScreen({ navigation, route }: ScreenProps<'ReportSummary'>) {
  const { t } = useIntl();
  const { type, values } = route.params;
  const { save, saving } = useSave();
  const request = useRequestReportByType();
  const hasChoice = isWorkReport(type);
  const [format, setFormat] = useState<Format>(hasChoice ? 'PDF' : 'XLSX');
  const profile = useProfile();
  const [email, setEmail] = useState(profile?.email ?? '');

  const send = () =>
    save(
      (key) => request({ type, values, email: email.toLowerCase(), format }, key),
      'errors.generic.message',
      () => {
        showToast(t('reports.sentMessage'));
        navigation.navigate('Reports');
      },
    );
  return (
    <FormScreen
      title={t('reports.createReport.summary.title')}
      subtitle={t(`reports.standard.reports.${type}`)}
      headerRight={<FavoriteStar {...route.params} />}
      renderFoot={() => (
        <MarkedForm>
          {(missing) => (
            <View style={styles.foot}>
              <View style={[COLUMN, styles.footContent]}>
                <View style={styles.inputs}>
                  <AppPicker
                    label={t('labels.sendAs')}
                    data={FORMATS.map((id) => ({ id, value: id }))}
                    value={format}
                    onChange={(id) => setFormat(id as Format)}
                    disabled={!hasChoice}
                    compact
                    containerStyle={styles.format}
                  />
                  <InputOutlined
                    label={t('labels.email')}
                    placeholder={t('reports.createReport.summary.emailPlaceholder')}
                    value={email}
                    warning={!isEmail(email)}
                    onChangeText={setEmail}
                    autoCapitalize="none"
                    keyboardType="email-address"
                    containerStyle={styles.email}
                  />
                </View>
                <AppButton onPress={send} busy={saving} greyBecause={missing}>
                  {t('reports.createReport.summary.submit')}
                </AppButton>
                <AppText style={styles.hint}>{t('reports.createReport.summary.hint')}</AppText>
              </View>
            </View>
          )}
        </MarkedForm>
      )}
    >
      <Choices {...route.params} />
    </FormScreen>
  );
}

type Params = ScreenProps<'ReportSummary'>['route']['params'];

/** Keeps the choices as a favourite, or drops them again. */
function FavoriteStar({ type, values }: Params) {
  const { t } = useIntl();
  const [savedId, setSavedId] = useState<string>();
  const { save } = useSave();
  const keep = useSaveReportByType();
  const remove = useDeleteSavedReport();
  const toggle = () =>
    save(async (key) => {
      if (savedId) await remove({ id: savedId });
      setSavedId(savedId ? undefined : await keep(type, values, key));
    }, 'errors.generic.message');
  const Icon = savedId ? StarFilledIcon : StarIcon;
  return (
    <Touchable
      accessibilityLabel={t('labels.save')}
      aria-pressed={!!savedId}
      onPress={toggle}
      hitSlop={hitSlop(12)}
      style={styles.star}
    >
      <Icon color={COLOR_BLACK_87} />
    </Touchable>
  );
}

function Choices({ type, values }: Params) {
  const { t, format } = useIntl();
  const jobCount = useGetFilteredTotalJobs(type, values);
  const crops = useCropNames(values.fields);
  const write = (date: string) => format(parseDateText(date), getDayFormat('dd MMM, yyyy'));
  const list = (entries: readonly (string | number)[] | undefined) => entries?.join(', ') || t('labels.all');
  const fields = list(values.fields?.map(({ name }) => name));
  return (
    <>
      <Row name="reports.createReport.fields.dateFrom" value={write(values.dateFrom)} />
      <Row name="reports.createReport.fields.dateTo" value={write(values.dateTo)} />
      {isWorkReport(type) && (
        <>
          <Row name="reports.createReport.fields.category" value={crops.join(', ') || '-'} />
          <Row name="reports.createReport.fields.fields" value={fields} />
          <Row name="reports.createReport.fields.summary" value={String(jobCount ?? '-')} bold />
        </>
      )}
      {type === 'YIELD' && (
        <>
          <Row name="reports.createReport.fields.varieties" value={list(values.varieties)} />
          <Row name="reports.createReport.fields.fields" value={fields} />
          <Row name="reports.createReport.fields.quality" value={list(values.quality)} />
        </>
      )}
      {type === 'PRODUCT_INVENTORY' && (
        <Row name="reports.createReport.fields.product" value={String(values.products?.length || t('labels.all'))} />
      )}
    </>
  );
}

function Row({ name, value, bold = false }: { name: TextKey; value: string; bold?: boolean }) {
  const { t } = useIntl();
  const weight = bold ? 'bold' : 'regular';
  return (
    <View style={styles.row}>
      <AppText weight={weight}>{t(name)}</AppText>
      <AppText weight={weight} style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: COLOR_BLACK_12,
  },
  value: { flexGrow: 1, flexBasis: 120, textAlign: 'right' }, // a long list stands beside its name
  star: { marginRight: 16 },
  foot: { borderTopWidth: 1, borderColor: COLOR_BLACK_12 },
  footContent: { gap: 12, padding: 16 },
  inputs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  format: { flexGrow: 1, flexBasis: 108 },
  email: { flexGrow: 4, flexBasis: 200, maxWidth: '100%' }, // an address is read before it is used
  hint: { fontSize: 12, color: COLOR_BLACK_60, textAlign: 'center' },
});
