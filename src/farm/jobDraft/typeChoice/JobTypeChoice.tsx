import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { JobTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { useCustomJobTypesQuery } from '../../jobs/customTypes/data';
import { useActiveSowPlantJobs } from '../../jobs/fieldJobs';
import { CREATE_BUTTON_TYPE } from '../../jobs/jobTypes';
import type { DraftField } from '../types';
import { JobTypeItem } from './JobTypeItem';
import { type JobTypeOffer, offerJobTypes } from './offers';
import { SelectMultiLocationTypeModal } from './SelectMultiLocationTypeModal';
import { useStartJob } from './useStartJob';
import { COLUMN } from '@/ui/layout';

type JobTypeChoiceProps = {
  /** The job is planned from these fields. */
  fields?: readonly DraftField[];
  /** Stands in something that scrolls by itself. */
  isEmbedded?: boolean;
};

/** All types of jobs that can be planned here. A press starts one. */
export function JobTypeChoice({ fields, isEmbedded = false }: JobTypeChoiceProps) {
  const { t } = useIntl();
  const { isAdvisor, isSIEXLocation } = useUserData();
  const accountId = useProfile().id;
  const { customJobTypes, error, refetch } = useCustomJobTypesQuery();
  useKeepFresh(refetch, { atOnce: true }); // others add and delete types, too
  const { startJob, naming } = useStartJob(fields);
  const pull = usePull(refetch);
  if (!customJobTypes)
    return <ScreenLoader title={t('jobs.configureJobType.loadingText')} error={error} onRetry={refetch} />;

  const { mandatory, other } = offerJobTypes(customJobTypes, { accountId, isAdvisor, isSIEXLocation });
  const choice = (
    <>
      {isSIEXLocation && (
        <>
          <Heading>{t('spain.jobs.configureJobType.mandatoryJobs.title')}</Heading>
          <AppText style={styles.explanation}>{t('spain.jobs.configureJobType.mandatoryJobs.subTitle')}</AppText>
          <Grid offers={mandatory} onPress={startJob} />
          <Heading>{t('spain.jobs.configureJobType.otherJobs.title')}</Heading>
        </>
      )}
      <Grid offers={other} onPress={startJob} fields={fields} />
      <SelectMultiLocationTypeModal {...naming} />
    </>
  );
  if (isEmbedded) return <View style={styles.content}>{choice}</View>;
  return (
    <ScrollView refreshControl={<RefreshControl {...pull} />} contentContainerStyle={[COLUMN, styles.content]}>
      {choice}
    </ScrollView>
  );
}

const Heading = ({ children }: { children: string }) => (
  <AppText weight="bold" accessibilityRole="header" style={styles.heading}>
    {children}
  </AppText>
);

type GridProps = { offers: JobTypeOffer[]; onPress: (offer: JobTypeOffer) => void; fields?: readonly DraftField[] };

/** A field that is going to be sown or planted already can't be so twice. */
function Grid({ offers, onPress, fields = [] }: GridProps) {
  const { t } = useIntl();
  const { hasActiveSowPlantJobs, loading } = useActiveSowPlantJobs({
    fieldIds: fields.map(({ id }) => id),
    skip: fields.length === 0 || offers.every(({ type }) => type !== JobTypeEnum.SowPlant),
  });
  const getName = ({ type, customType }: JobTypeOffer) =>
    customType?.name ?? (type === CREATE_BUTTON_TYPE ? t('jobs.configureJobType.addNew') : t(`jobs.types.${type}`));
  return (
    <View style={styles.grid}>
      {offers.map((offer) => {
        const isSowing = offer.type === JobTypeEnum.SowPlant;
        return (
          <JobTypeItem
            key={offer.customType?.id ?? offer.type}
            name={getName(offer)}
            type={offer.type}
            isEnterprise={Boolean(offer.customType?.companyCustomJobId)}
            disabled={isSowing && (loading || hasActiveSowPlantJobs)}
            disabledReason={hasActiveSowPlantJobs ? t('jobs.configureJobType.sowPlantDisabledWarning') : undefined}
            onPress={() => onPress(offer)}
          />
        );
      })}
      {offers.length % 2 === 1 && <View style={styles.gap} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  heading: { marginVertical: 8, fontSize: 18 },
  explanation: { marginBottom: 12, fontSize: 14, color: COLOR_BLACK_60 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginBottom: 16 },
  gap: { flexGrow: 1, flexBasis: '40%', padding: 13 },
});
