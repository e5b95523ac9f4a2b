import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { ConsumptionUnit } from '@/core/schema/enums';
import { FieldMap } from '@/farm/fieldMap';
import { useFieldsData } from '@/farm/fields/data';
import { formatFlowRate } from '@/farm/irrigation/flowRate';
import { IrrigationZonePolygons } from '@/farm/irrigation/IrrigationZonePolygons';
import { useConsumptionValueFormatter } from '@/farm/jobs/consumption';
import type { Job } from '@/farm/jobs/data';
import { useIntl } from '@/i18n';
import { formatHours } from '@/lib/dates';
import { getIrrigationZonesRegion } from '@/lib/geometry';
import { separateAmount, separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import {
  BoundariesIcon,
  CalendarIcon,
  HumidityIcon,
  ListIcon,
  PersonIcon,
  SmallCommentIcon,
  TimeIcon,
} from '@/ui/icons';
import { ChatComment } from '@/ui/people/comments';
import { formatUserName, UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { makePlan, sumDurations } from '../job/plan';
import { IrrigationJobSummaryPallet, PalletRow } from './IrrigationJobSummaryPallet';
import { formatJobDay, sumProduct, sumWater } from './logic';

/** `onPress` is missing where the card can only be read. */
type PalletProps = { job: Job; onPress?: () => void };

const getZones = (job: Job) => makePlan(job).jobIrrigationZones ?? [];

export function IrrigationJobWaterPallet({ job, onPress }: PalletProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { formatValue } = useConsumptionValueFormatter();
  const zones = job.jobIrrigationZones ?? [];
  const liters = sumWater(zones);
  return (
    <IrrigationJobSummaryPallet
      icon={<HumidityIcon />}
      title={t('jobs.jobSummary.sprayCalculator.water')}
      onPress={onPress}
    >
      <AppText style={styles.water}>
        {isImperialUnitSystem
          ? formatValue(liters, ConsumptionUnit.Liter)
          : t('units.litersConsumption', { value: separateNumber(liters) })}
      </AppText>
      <AppText style={styles.note}>
        {t('jobs.irrigationJobSummary.totalUsage', { value: formatHours(sumDurations(zones)) })}
      </AppText>
    </IrrigationJobSummaryPallet>
  );
}

export function IrrigationJobProductsPallet({ job, onPress }: PalletProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { formatValue } = useConsumptionValueFormatter();
  const format = ({ amount, unit }: ReturnType<typeof sumProduct>) => {
    if (amount === null || (isImperialUnitSystem && unit)) return formatValue(amount, unit);
    return `${separateAmount(amount)} ${unit ? t(`units.${unit}`) : ''}`.trim();
  };
  return (
    <IrrigationJobSummaryPallet
      icon={<ListIcon width={18} height={18} />}
      title={t('jobs.jobSummary.sprayCalculator.product')}
      onPress={onPress}
    >
      {job.treatments?.map((treatment, index) => (
        <PalletRow
          key={treatment.id}
          isFirst={index === 0}
          left={treatment.originalProduct?.name}
          right={format(sumProduct(treatment, job.jobIrrigationZones ?? []))}
        />
      ))}
    </IrrigationJobSummaryPallet>
  );
}

export function IrrigationJobCommentPallet({ job: { notes }, onPress }: PalletProps) {
  const { t } = useIntl();
  const latest = notes?.at(-1);
  return (
    <IrrigationJobSummaryPallet
      icon={<SmallCommentIcon />}
      title={notes?.length ? `${t('jobs.comments')} (${notes.length})` : t('jobs.comments')}
      onPress={onPress}
    >
      {latest ? (
        <ChatComment
          author={latest.account ?? { id: '' }}
          text={latest.note ?? ''}
          createdAt={latest.createdAt}
          linkedToNext={false}
        />
      ) : (
        <AppText style={styles.note}>{t('jobs.irrigationJobSummary.commentPlaceholder')}</AppText>
      )}
    </IrrigationJobSummaryPallet>
  );
}

export function IrrigationJobDurationPallet({ job, onPress }: PalletProps) {
  const { t } = useIntl();
  const duration = formatHours(sumDurations(job.jobIrrigationZones ?? []));
  return (
    <IrrigationJobSummaryPallet
      icon={<TimeIcon width={18} height={18} />}
      title={t('jobs.irrigationJobZonesDuration.duration')}
      onPress={onPress}
      style={styles.half}
    >
      <AppText style={styles.value}>{t('jobs.irrigationJobZonesDuration.durationInHours', { duration })}</AppText>
      <AppText style={styles.note}>{t('jobs.irrigationJobZonesDuration.durationPlaceholder')}</AppText>
    </IrrigationJobSummaryPallet>
  );
}

export function IrrigationJobDatePallet({ job, onPress }: PalletProps) {
  const { t } = useIntl();
  return (
    <IrrigationJobSummaryPallet
      icon={<CalendarIcon width={18} height={18} />}
      title={t('jobs.irrigationJobSummary.date')}
      onPress={onPress}
      style={styles.half}
    >
      <AppText style={styles.value}>{formatJobDay(job)}</AppText>
    </IrrigationJobSummaryPallet>
  );
}

export function IrrigationJobMembersPallet({ job: { assignedAccount }, onPress }: PalletProps) {
  const { t } = useIntl();
  if (!assignedAccount) return null;
  const { assignedAccountId, firstName, lastName, email, profileImage } = assignedAccount;
  return (
    <IrrigationJobSummaryPallet icon={<PersonIcon />} title={t('jobs.irrigationJobSummary.operator')} onPress={onPress}>
      <UserPic size={40} user={{ id: assignedAccountId ?? '', firstName, lastName, email, profileImage }} />
      <AppText style={styles.person}>{formatUserName(firstName, lastName, email)}</AppText>
    </IrrigationJobSummaryPallet>
  );
}

export function IrrigationJobSequencePallet({ job }: PalletProps) {
  const { t } = useIntl();
  return (
    <IrrigationJobSummaryPallet
      icon={<ListIcon width={18} height={18} />}
      title={t('jobs.irrigationJobSummary.sequenceAndFlowRate')}
    >
      {getZones(job).map(({ irrigationZone: { id, name, valve } }, index) => (
        <PalletRow
          key={id}
          isFirst={index === 0}
          left={
            <>
              <AppText weight="bold">{`${index + 1}. `}</AppText>
              {name}
            </>
          }
          right={formatFlowRate(valve, t)}
        />
      ))}
    </IrrigationJobSummaryPallet>
  );
}

export function IrrigationJobZonePallet({ job, onPress }: PalletProps) {
  const { t } = useIntl();
  const { fields, fieldIds } = useFieldsData();
  const zones = getZones(job).map(({ irrigationZone }) => irrigationZone);
  return (
    <IrrigationJobSummaryPallet
      icon={<BoundariesIcon width={16} height={16} />}
      title={t('irrigation.irrigationArea')}
      onPress={onPress}
    >
      <View style={styles.map} pointerEvents="none">
        <FieldMap
          isStatic
          {...(zones.length > 0 && { region: getIrrigationZonesRegion(zones) })}
          fields={fields}
          unselectableFieldIds={fieldIds}
          hideUnselectableFieldNames
          showMonitoringNotes={false}
        >
          <IrrigationZonePolygons zones={zones} showZoneLabel />
        </FieldMap>
      </View>
    </IrrigationJobSummaryPallet>
  );
}

const topLine = { marginTop: 4, paddingTop: 8, borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 } as const;

const styles = StyleSheet.create({
  water: { ...topLine, fontSize: 34, lineHeight: 42 },
  value: { fontSize: 24, lineHeight: 32 },
  note: { marginTop: 4, fontSize: 16, lineHeight: 22, color: COLOR_BLACK_60 },
  half: { flexGrow: 1, flexBasis: 150 },
  person: { marginTop: 8, fontSize: 16 },
  map: { height: 343, marginTop: 4, borderRadius: 8, overflow: 'hidden' },
});
