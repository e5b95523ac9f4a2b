import { StyleSheet, View } from 'react-native';
import { useAreaFormatter, useLocation } from '@/core/currentFarm';
import { FieldTypeEnum } from '@/core/schema/enums';
import {
  formatBedSize,
  formatCategoryName,
  formatSowDate,
  getDistanceUnits,
  type FormVariety,
  type VarietiesByCategory,
} from '@/farm/fields';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';

type ListProps = {
  varieties: VarietiesByCategory;
  fieldType: FieldTypeEnum;
  /** Square metres */
  fieldAreaSize: number;
};

/** What grows on a stored field. A sow/plant job changes it. */
export const ReadonlyVarietiesList = ({ varieties, ...rest }: ListProps) => (
  <>
    {Object.entries(varieties).map(([categoryId, list]) => (
      <View key={categoryId}>
        <Divider />
        <AppText weight="bold" accessibilityRole="header" style={styles.category}>
          {formatCategoryName(list[0].varietyCategory)}
        </AppText>
        {list.map((variety, index) => (
          <View key={variety.id} style={index > 0 && styles.next}>
            <ReadonlyVarietyCard {...rest} variety={variety} />
          </View>
        ))}
      </View>
    ))}
  </>
);

type CardProps = Omit<ListProps, 'varieties'> & { variety: FormVariety };

const ReadonlyVarietyCard = (props: CardProps) =>
  props.fieldType === FieldTypeEnum.GreenHouse ? <Bed {...props} /> : <Planting {...props} />;

function Name({ variety }: Pick<CardProps, 'variety'>) {
  const { t } = useIntl();
  return (
    <AppText numberOfLines={1} style={styles.name}>
      {variety.name || t('fields.meta.variety')}
    </AppText>
  );
}

function Planting({ variety, fieldAreaSize }: CardProps) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const sowDate = formatSowDate(variety.sowDate);
  const share = variety.percentage ?? 0;
  return (
    <View style={styles.card}>
      <View style={styles.left}>
        <Name variety={variety} />
        {!!sowDate && (
          <AppText style={styles.detail}>
            {t('fields.meta.plantDate')}: {sowDate}
          </AppText>
        )}
      </View>
      <View style={styles.right}>
        <AppText style={styles.name}>{share}%</AppText>
        <AppText style={styles.detail}>{formatArea((fieldAreaSize * share) / 100)}</AppText>
      </View>
    </View>
  );
}

function Bed({ variety }: CardProps) {
  const { t } = useIntl();
  const unit = t(`units.${getDistanceUnits(useLocation().isImperialUnitSystem)}`);
  const sides = (['width', 'length'] as const).filter((side) => typeof variety[side] === 'number');
  return (
    <View style={[styles.card, styles.bed]}>
      <Name variety={variety} />
      <View style={styles.measures}>
        {!!variety.identifier && (
          <AppText style={styles.detail}>
            {t('fields.meta.id')}: {variety.identifier}
          </AppText>
        )}
        {sides.map((side) => (
          <AppText key={side} style={styles.detail}>
            {t(`fields.meta.${side}`, { unit })}: {formatBedSize(variety[side])}
          </AppText>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  category: { marginTop: 16, marginBottom: 4, fontSize: 16 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLOR_BLACK_12 },
  card: { flexDirection: 'row', gap: 16, paddingVertical: 12 },
  bed: { flexDirection: 'column', gap: 4 },
  left: { flex: 1, gap: 4 },
  right: { alignItems: 'flex-end', gap: 4 },
  name: { fontSize: 16 },
  detail: { fontSize: 14, color: COLOR_BLACK_60 },
  measures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
});
