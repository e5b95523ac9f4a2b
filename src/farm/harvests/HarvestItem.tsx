import { StyleSheet, View } from 'react-native';
import { type Translate, useIntl } from '@/i18n';
import { dateFromApiFormat, dayFromApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { getTimeFormat } from '@/ui/people/comments';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_RED_6, COLOR_WHITE } from '@/ui/theme';
import { TouchableComponent, type TouchableComponentProps } from '@/ui/touch/TouchableComponent';
import { getCountingMode, getHarvestAmount } from './amounts';
import { type Harvest, useHarvestAmount } from './data';

type HarvestItemProps = TouchableComponentProps & {
  harvest: Harvest;
  /** The user has not seen it yet. */
  highlighted?: boolean;
  /** For the log of a job, which says where it was picked: when it was registered, and by which teams */
  showTeams?: boolean;
  showAvatar?: boolean;
};

/** "126 kg (7 units) Gala", "12 pieces Gala" */
export function writeHarvest(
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
export function HarvestItem({
  harvest,
  highlighted = false,
  showTeams = false,
  showAvatar = true,
  style,
  ...rest
}: HarvestItemProps) {
  const { t, format } = useIntl();
  const getAmount = useHarvestAmount();
  const day = dayFromApiFormat(harvest.date);
  const pattern = day.getFullYear() === useCurrentDate().getFullYear() ? 'LLL d' : 'LLL d yyyy';
  const when = showTeams
    ? format(dateFromApiFormat(harvest.createdAt), `${pattern}, ${getTimeFormat()}`)
    : format(day, pattern);
  const names = (showTeams ? harvest.teams : harvest.fields)?.map(({ name }) => name).filter(Boolean) ?? [];
  return (
    <TouchableComponent testID="harvestItem" {...rest} style={[styles.card, highlighted && styles.highlighted, style]}>
      <View style={styles.lines}>
        <AppText weight="bold" numberOfLines={1} style={styles.line}>
          {[when, names.join(', ')].filter(Boolean).join(' · ')}
        </AppText>
        <AppText numberOfLines={2} style={[styles.line, styles.amount]}>
          {writeHarvest(harvest, getAmount(harvest), t)}
        </AppText>
      </View>
      {showAvatar && harvest.author && <UserPic user={harvest.author} />}
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 12,
    minHeight: 68,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  highlighted: { backgroundColor: COLOR_RED_6 },
  lines: { flex: 1, alignSelf: 'center', gap: 2 },
  line: { fontSize: 14, lineHeight: 20 },
  amount: { color: COLOR_BLACK_60 },
});
