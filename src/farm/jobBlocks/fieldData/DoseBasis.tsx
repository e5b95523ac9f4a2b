import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import type { ProductUnitEnum } from '@/core/schema/enums';
import { getAmountPerPlant, getIncompleteFields } from '@/farm/jobDraft/doseBasis';
import type { DraftField } from '@/farm/jobDraft/types';
import { useIntl } from '@/i18n';
import { getMeaningfulPrecision } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { COLOR_BLACK_60, COLOR_DANGER } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { getMissingDataTexts } from './missingDataTexts';
import { SpecifyFieldOptionsModal } from './SpecifyFieldOptionsModal';

type DoseBasisProps = { amount: number; unit: ProductUnitEnum | null; fields: readonly DraftField[] };
type MissingFieldDataProps = Pick<DoseBasisProps, 'unit' | 'fields'> & {
  /** Crew can't change fields. */
  canFix?: boolean;
  onFixed?: () => void;
};

/** Under a rate: what is missing of the fields to measure it out, or what it comes to for each plant */
export function DoseBasis({ amount, unit, fields }: DoseBasisProps) {
  const incomplete = getIncompleteFields(fields, unit);
  if (incomplete.length > 0) return <MissingFieldData unit={unit} fields={fields} />;
  return <AmountPerPlant amount={amount} unit={unit} fields={fields} />;
}

function AmountPerPlant({ amount, unit, fields }: DoseBasisProps) {
  const { t, toNumber } = useIntl();
  const perPlant = getAmountPerPlant(amount, unit, fields, useLocation().isImperialUnitSystem);
  if (!perPlant) return null;
  return (
    <AppText style={styles.text}>
      {t('products.warnings.amountPerPlant', {
        amount: toNumber(perPlant.amount, {
          precision: getMeaningfulPrecision(perPlant.amount),
          strip_insignificant_zeros: true,
        }),
        unit: t(`apiConstants.productUnits.${perPlant.unit}`),
      })}
    </AppText>
  );
}

/** Says why nobody knows how much of the product the job takes, and leads to what is missing. */
export function MissingFieldData({ unit, fields, canFix = true, onFixed }: MissingFieldDataProps) {
  const { t } = useIntl();
  const incomplete = getIncompleteFields(fields, unit);
  const dialog = useModalControls();
  const texts = getMissingDataTexts(unit);
  const isAll = incomplete.length === fields.length;
  return (
    <View>
      <AppText style={[styles.text, styles.warning]}>
        {isAll
          ? t(texts.allMissing)
          : t(texts.someMissing, { [texts.count]: incomplete.length, totalFieldCount: fields.length })}
      </AppText>
      {canFix && (
        <Touchable onPress={dialog.open} hitSlop={hitSlop(12, 8, 4)} style={styles.link}>
          <AppText weight="bold" style={[styles.text, styles.warning, styles.linkText]}>
            {t('jobs.jobSummary.sprayCalculator.fixMissingValues')}
          </AppText>
        </Touchable>
      )}
      <SpecifyFieldOptionsModal
        visible={dialog.visible}
        onRequestClose={dialog.close}
        onSaved={onFixed}
        fields={incomplete}
        unit={unit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 12, color: COLOR_BLACK_60 },
  warning: { color: COLOR_DANGER },
  link: { alignSelf: 'flex-start', marginTop: 8 },
  linkText: { textDecorationLine: 'underline' },
});
