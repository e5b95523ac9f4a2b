import { StyleSheet, View } from 'react-native';
import { type Translate, useIntl } from '@/i18n';
import { dateFromApiFormat, dayFromApiFormat } from '@/lib/dates';
import { useDayPattern } from '@/lib/useDayPattern';
import { CardLine, CardTitle, ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { getTimeFormat } from '@/ui/timeFormat';
import { UserPic } from '@/ui/people/UserPic';
import { getCountingMode, getHarvestAmount } from './amounts';
import { type Harvest, useHarvestAmount } from './data';

type HarvestItemProps = ListCardProps & {
  harvest: Harvest;
  /** For the log of a job, which says where it was picked: when it was registered, and by which teams */
  showTeams?: boolean;
  showAvatar?: boolean;
};

/** "126 kg (7 units) Gala", "12 pieces Gala" */
function writeHarvest(
  { countingUnit, boxData, pieceData, variety }: Harvest,
  { amount, unit }: ReturnType<typeof getHarvestAmount>,
  t: Translate,
): string {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  const picked = countInPieces
    ? t('countables.pieces', { count: pieceData?.count ?? 0 })
    : `${amount} ${t(`units.${unit as 'kg' | 'lbs'}`)}`;
  const boxes = countInBoxes && `(${t('countables.boxes', { count: boxData?.count ?? 0 })})`;
  return [picked, boxes, variety].filter(Boolean).join(' ');
}

/** One harvest in a list: when, where or by whom, how much of what */
export function HarvestItem({ harvest, showTeams = false, showAvatar = true, style, ...rest }: HarvestItemProps) {
  const { t, format } = useIntl();
  const getAmount = useHarvestAmount();
  const day = dayFromApiFormat(harvest.date);
  const pattern = useDayPattern(day);
  const when = showTeams
    ? format(dateFromApiFormat(harvest.createdAt), `${pattern}, ${getTimeFormat()}`)
    : format(day, pattern);
  const names = (showTeams ? harvest.teams : harvest.fields)?.map(({ name }) => name).filter(Boolean) ?? [];
  return (
    <ListCard testID="harvestItem" {...rest} style={[styles.card, style]}>
      <View style={styles.lines}>
        <CardTitle>{[when, names.join(', ')].filter(Boolean).join(' · ')}</CardTitle>
        <CardLine numberOfLines={2}>{writeHarvest(harvest, getAmount(harvest), t)}</CardLine>
      </View>
      {showAvatar && harvest.author && <UserPic user={harvest.author} />}
    </ListCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'flex-end' },
  lines: { flex: 1, alignSelf: 'center', gap: 2 },
});
