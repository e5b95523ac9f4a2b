import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAreaFormatter, useLocation, useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { FieldMap, LocationPoint } from '@/farm/fieldMap';
import { getFieldAreaSize, hasValidGeometry } from '@/farm/fields/geometry';
import type { Field } from '@/farm/fields/types';
import { getCountingMode, getHarvestBox } from '@/farm/harvests/amounts';
import { useBoxes } from '@/farm/harvests/boxes/data';
import { toBoxUnit, writeBox } from '@/farm/harvests/boxes/logic';
import { type FullHarvest, type Harvest, useHarvestById } from '@/farm/harvests/data';
import { AccountSummary } from '@/farm/members/AccountSummary';
import { useTeams, useTeamsData } from '@/farm/teams/data';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { separateNumber } from '@/lib/numbers';
import { useNotificationControls } from '@/notifications';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { FoldableMap } from '@/ui/summary/FoldableMap';
import { SummaryPhotos } from '@/ui/summary/SummaryPhotos';
import { SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { SummaryPrintAndShareActions } from '../label/SummaryPrintAndShareActions';
import { HarvestMenu } from './HarvestMenu';
import { writeTeams } from './teams';

/** All that is known of a harvest. A tapped message brings another one to the page that is open. */
export const HarvestSummaryScreen = ({ route: { params } }: ScreenProps<'HarvestSummary'>) => (
  <HarvestSummary key={params.harvest.id} listed={params.harvest} />
);

/** Whoever has looked at it that long has seen it. */
const SEEN_AFTER_MS = 1000;

function useMarkAsSeen(harvest: FullHarvest | null | undefined): void {
  const farmId = useLocation().id;
  const { markHarvestAsSeen } = useNotificationControls();
  useEffect(() => {
    if (!harvest) return undefined;
    const timer = setTimeout(() => markHarvestAsSeen(farmId, harvest.id), SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [harvest, farmId, markHarvestAsSeen]);
}

/** `listed` is the harvest as its opener has it: that much shows at once. */
function HarvestSummary({ listed }: { listed: Harvest }) {
  const { t, format } = useIntl();
  const { data, loading, error, refetch } = useHarvestById(listed.id);
  useKeepFresh(refetch);
  const harvest = data?.harvestById;
  useMarkAsSeen(harvest);
  const isGone = harvest === null;
  const shown = harvest ?? listed;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('harvest.tabName')} headerRight={harvest && <HarvestMenu harvest={harvest} />} />
      {isGone ? (
        <NoData style={styles.gone}>{t('labels.noData')}</NoData>
      ) : (
        <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
          <SummaryWrapper label={t('harvest.harvestSummary.registered')}>
            <SummaryText>{format(dayFromApiFormat(shown.date), 'd MMMM yyyy')}</SummaryText>
          </SummaryWrapper>
          <AccountSummary label={t('harvest.harvestSummary.registeredBy')} account={shown.author} />
          <Divider />
          {harvest && <Fields harvest={harvest} />}
          <Amount harvest={shown} />
          <Divider />
          {harvest ? (
            <Details harvest={harvest} />
          ) : (
            (loading || error) && <ScreenLoader title={t('harvest.loadingText')} error={error} onRetry={refetch} />
          )}
        </ScrollView>
      )}
      {harvest && <SummaryPrintAndShareActions harvest={harvest} />}
    </SafeScreenContainer>
  );
}

function Fields({ harvest: { fields, variety } }: { harvest: FullHarvest }) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  if (!fields?.length) return null;
  const area = formatArea(fields.reduce((sum, field) => sum + getFieldAreaSize(field), 0));
  const facts = [
    t('countables.fields', { count: fields.length }),
    variety,
    t('harvest.harvestSummary.totalArea', { area }),
  ];
  return (
    <>
      <SummaryWrapper label={t('harvest.harvestSummary.field')}>
        <SummaryText>{facts.filter(Boolean).join(' · ')}</SummaryText>
        <FoldableMap expandable>
          <FieldMap fields={fields.filter(hasValidGeometry) as Field[]} />
        </FoldableMap>
      </SummaryWrapper>
      <Divider />
    </>
  );
}

function Amount({ harvest }: { harvest: Harvest }) {
  const { t } = useIntl();
  const { data } = useBoxes();
  const { countInBoxes, countInPieces } = getCountingMode(harvest.countingUnit);
  const { boxData, pieceData, weightData } = harvest;
  const [name, amount] = countInPieces
    ? (['pieces', pieceData?.count ?? 0] as const)
    : countInBoxes
      ? (['box', `${boxData?.count ?? 0} x ${writeBox(getHarvestBox(harvest, data?.boxes), t)}`] as const)
      : ([
          'weight',
          `${separateNumber(weightData?.weight ?? 0)} ${t(`units.${toBoxUnit(weightData?.unit)}`)}`,
        ] as const);
  return (
    <SummaryWrapper label={t(`harvest.harvestSummary.${name}`)}>
      <SummaryText>{amount}</SummaryText>
    </SummaryWrapper>
  );
}

function Details({ harvest }: { harvest: FullHarvest }) {
  const { t } = useIntl();
  const { isDriver } = useUserData();
  const { data: teamsOfFarm } = useTeams();
  const { teams } = useTeamsData();
  const isKnown = !!teamsOfFarm || !isDriver; // which of them he sees
  const { quality, comment, point, images } = harvest;
  const nothing = t('harvest.harvestSummary.noData');
  const texts = [
    ['teams', isKnown && writeTeams(harvest, teamsOfFarm ?? [], teams)],
    ['quality', String(quality ?? 0)],
    ['comment', comment],
  ] as const;
  return (
    <>
      {texts.map(([name, text]) => (
        <View key={name}>
          <SummaryWrapper label={t(`harvest.harvestSummary.${name}`)}>
            <SummaryText>{text || nothing}</SummaryText>
          </SummaryWrapper>
          <Divider />
        </View>
      ))}
      <SummaryWrapper label={t('labels.location')}>
        {point ? <LocationPoint point={point} /> : <SummaryText>{nothing}</SummaryText>}
      </SummaryWrapper>
      <Divider />
      <SummaryWrapper label={t('harvest.harvestSummary.photo')}>
        <SummaryPhotos images={images} />
      </SummaryWrapper>
    </>
  );
}

const styles = StyleSheet.create({ content: { paddingVertical: 8 }, gone: { flex: 1 } });
