import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSeasonLabelGetter } from '@/core/currentFarm';
import type { FieldSeason } from '@/farm/fieldEconomics/seasons';
import { type TextKey, useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { AppText } from '@/ui/AppText';
import { ChevronDownIcon, ChevronUpIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_BLACK_8, COLOR_MAIN } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

type SeasonCardProps = {
  season: FieldSeason;
  /** "2.4 t", and what comes to one hectare of it */
  writeTotal: (amount: number) => string;
  writePart: (amount: number) => string;
  writePerArea: (amount: number) => string | null;
  writeName?: (name: string) => string;
  /** What the total consists of */
  partsLabel: TextKey;
};

/** What a season brought or took in all, and behind a press what it consisted of */
export function SeasonCard({ season, writeTotal, writePart, writePerArea, writeName, partsLabel }: SeasonCardProps) {
  const { t, format } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const Chevron = isOpen ? ChevronUpIcon : ChevronDownIcon;
  const { firstDay, total, ratio, parts } = season;
  return (
    <View style={styles.row}>
      <AppText weight="bold" accessibilityRole="header" style={styles.season}>
        {useSeasonLabelGetter()(firstDay)}
      </AppText>
      <View style={styles.card}>
        <AppText weight="bold" style={styles.text}>
          {t('labels.total')}
        </AppText>
        <Amount text={writeTotal(total)} perArea={writePerArea(total)} />
        <Bar ratio={ratio} />
        <View style={styles.tick} />
        <AppText style={[styles.text, styles.light]}>{format(dayFromApiFormat(firstDay), 'dd LLL')}</AppText>
        {parts.length > 0 && (
          <>
            <Divider style={styles.divider} />
            <Touchable
              aria-expanded={isOpen}
              hitSlop={hitSlop(8, 16)}
              onPress={() => setOpen(!isOpen)}
              style={styles.toggle}
            >
              <AppText weight="bold" style={styles.text}>
                {t(partsLabel)}
              </AppText>
              <Chevron color={COLOR_BLACK_60} />
            </Touchable>
          </>
        )}
        {isOpen &&
          parts.map(({ name, amount, ratio: share }) => (
            <View key={name} style={styles.part}>
              <View style={styles.line}>
                <AppText style={[styles.text, styles.name]}>{writeName?.(name) ?? name}</AppText>
                <Amount text={writePart(amount)} perArea={writePerArea(amount)} />
              </View>
              <Bar ratio={share} />
            </View>
          ))}
      </View>
    </View>
  );
}

const Amount = ({ text, perArea }: { text: string; perArea: string | null }) => (
  <AppText style={styles.text}>
    {text}
    {perArea && <AppText style={styles.perArea}> ({perArea})</AppText>}
  </AppText>
);

const Bar = ({ ratio }: { ratio: number }) => (
  <View style={styles.track}>
    <View style={[styles.fill, { width: `${ratio * 100}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 12 },
  season: { width: 76, paddingTop: 12, fontSize: 14 },
  card: { flex: 1, minWidth: 140, padding: 12, borderWidth: 1, borderRadius: 8, borderColor: COLOR_BLACK_12 },
  text: { fontSize: 14, lineHeight: 20 },
  light: { fontSize: 12, color: COLOR_BLACK_60 },
  perArea: { fontSize: 12, color: COLOR_BLACK_60 },
  track: { height: 6, marginTop: 4, borderRadius: 3, backgroundColor: COLOR_BLACK_8, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3, backgroundColor: COLOR_MAIN },
  tick: { width: 1, height: 4, marginTop: 2, backgroundColor: COLOR_BLACK_60 },
  divider: { marginVertical: 8 },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  part: { marginTop: 12 },
  line: { flexDirection: 'row', gap: 8 },
  name: { flex: 1 },
});
