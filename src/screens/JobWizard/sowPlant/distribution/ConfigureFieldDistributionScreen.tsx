import { StyleSheet, View } from 'react-native';
import { FieldTypeEnum } from '@/core/schema/enums';
import { useCategoriesMapById } from '@/farm/fields/data';
import { useJobStore } from '@/farm/jobDraft/store';
import type { DraftField, DraftSowPlant } from '@/farm/jobDraft/types';
import {
  autoBalanceTwoVarieties,
  calculateTotalPercentage,
  type DraftVariety,
  rebalanceAfterRemove,
  TOTAL_PERCENTAGE,
} from '@/farm/jobDraft/varietyShares';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { Divider } from '@/ui/layout';
import { useEditor, WizardStep } from '../../WizardStep';
import { StepSection } from '../../StepSection';
import { sortOutVarieties } from '../logic';
import { FieldAfterwards } from './FieldAfterwards';
import { VarietyDistributionItem } from './VarietyDistributionItem';

/** How the field is shared among its varieties once the job is done */
export function ConfigureFieldDistributionScreen() {
  const field = useJobStore(({ fields }) => fields[0]);
  const sowPlant = useJobStore((draft) => draft.sowPlant);
  return field && sowPlant ? <Distribution field={field} sowPlant={sowPlant} /> : null;
}

function Distribution({ field, sowPlant }: { field: DraftField; sowPlant: DraftSowPlant }) {
  const { t } = useIntl();
  const editor = useEditor();
  const { categoriesMap } = useCategoriesMapById();
  const { setSowPlantVarieties } = useJobStore.getState();
  const { varieties, newFieldType } = sowPlant;
  const { activeVarieties } = sortOutVarieties(sowPlant, field);
  const isGreenhouse = newFieldType === FieldTypeEnum.GreenHouse;
  const total = isGreenhouse ? TOTAL_PERCENTAGE : calculateTotalPercentage(activeVarieties);

  const share = (variety: DraftVariety, percentage: number) => {
    const shared = varieties.map((other) => (other === variety ? { ...variety, percentage } : other));
    setSowPlantVarieties(
      autoBalanceTwoVarieties(shared, activeVarieties, activeVarieties.indexOf(variety), percentage),
    );
  };
  const remove = (variety: DraftVariety) => {
    const isKept = (other: DraftVariety) => other !== variety;
    setSowPlantVarieties(rebalanceAfterRemove(varieties.filter(isKept), activeVarieties.filter(isKept)));
  };
  return (
    <WizardStep
      title={`${t('jobs.configureTreatment.title')} • ${t('jobs.types.SOW_PLANT')}`}
      subtitle={t('jobs.sowPlant.fieldDistribution.title')}
      editor={editor}
      confirm={
        total === TOTAL_PERCENTAGE && activeVarieties.length > 0
          ? () => setSowPlantVarieties(activeVarieties)
          : undefined
      }
      contentStyle={styles.content}
    >
      <StepSection title={t('jobs.sowPlant.fieldDistribution.title')} />
      <FieldAfterwards field={field} sowPlant={sowPlant} />
      <MarkedArea name={t('jobs.sowPlant.fieldDistribution.title')} isMissing={total !== TOTAL_PERCENTAGE}>
        {activeVarieties.map((variety, index) => (
          <View key={variety.id ?? `${variety.categoryId} ${variety.name}`}>
            {index > 0 && <Divider />}
            <VarietyDistributionItem
              variety={variety}
              category={categoriesMap[variety.categoryId]}
              onPercentageChange={isGreenhouse ? undefined : (percentage) => share(variety, percentage)}
              onRemove={variety.isNew || activeVarieties.length === 1 ? undefined : () => remove(variety)}
            />
          </View>
        ))}
      </MarkedArea>
      {total !== TOTAL_PERCENTAGE && (
        <AppText accessibilityRole="alert" style={styles.warning}>
          {t('fields.meta.varietiesUnbalancedWarning', { total })}
        </AppText>
      )}
    </WizardStep>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  warning: { padding: 16, borderRadius: 8, fontSize: 14, lineHeight: 20, backgroundColor: 'rgba(255, 152, 0, 0.1)' },
});
