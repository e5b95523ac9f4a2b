import { StyleSheet, View } from 'react-native';
import type { VarietyCategory } from '@/farm/fields/types';
import { type DraftVariety, TOTAL_PERCENTAGE } from '@/farm/jobDraft/varietyShares';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { NewRemoveButton } from '@/ui/controls/buttons';
import { NumberInput } from '@/ui/forms/inputs/NumberInput';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { VarietyName } from './VarietyName';

type VarietyDistributionItemProps = {
  variety: DraftVariety;
  category: VarietyCategory | undefined;
  /** Undefined where the variety fills the field */
  onPercentageChange?: (percentage: number) => void;
  /** Undefined where the variety has to stay */
  onRemove?: () => void;
};

/** One variety with its share of the field */
export function VarietyDistributionItem({
  variety,
  category,
  onPercentageChange,
  onRemove,
}: VarietyDistributionItemProps) {
  const { t } = useIntl();
  const { isNew, name, percentage } = variety;
  return (
    <View style={styles.item}>
      <View style={styles.header}>
        <View style={styles.texts}>
          <VarietyName category={category} name={name} style={styles.name} />
          <AppText style={styles.origin}>
            {t(`jobs.sowPlant.fieldDistribution.${isNew ? 'newlyAdded' : 'originallyInField'}`)}
          </AppText>
        </View>
        {onRemove && <NewRemoveButton accessibilityLabel={`${t('labels.delete')} ${name}`} onPress={onRemove} />}
      </View>
      {onPercentageChange && (
        <NumberInput
          whole
          label={t('jobs.sowPlant.fieldDistribution.fieldOccupancy')}
          initialValue={percentage}
          onChangeNumber={(share) => onPercentageChange(Math.min(TOTAL_PERCENTAGE, Math.max(0, share)))}
          selectTextOnFocus
          append={<AppText style={styles.unit}>%</AppText>}
          containerStyle={styles.noGap}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: 16, paddingVertical: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16 },
  origin: { fontSize: 14, color: COLOR_BLACK_60 },
  noGap: { marginBottom: 0 },
  unit: { marginLeft: 8, fontSize: 16, color: COLOR_BLACK_60 },
});
