import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCategoriesMapById } from '@/farm/fields/data';
import { formatVarietyDisplay } from '@/farm/jobBlocks/sowPlant/cropNames';
import type { VarietyToDelete } from '@/farm/jobDraft/varietyShares';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ChevronDownIcon } from '@/ui/icons';
import { COLOR_DANGER, COLOR_RED_6 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

/** What the field loses by the job. Nobody should learn it afterwards. */
export function DeletedVarietiesSection({ varieties }: { varieties: readonly VarietyToDelete[] }) {
  const { t } = useIntl();
  const { categoriesMap } = useCategoriesMapById();
  const [isOpen, setOpen] = useState(true);
  return (
    <View style={styles.panel}>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.header}>
        <AppText weight="bold" style={styles.title}>
          {t('jobs.sowPlant.fieldDistribution.varietiesToBeDeleted', { count: varieties.length })}
        </AppText>
        <View style={!isOpen && styles.closed}>
          <ChevronDownIcon color={COLOR_DANGER} />
        </View>
      </Touchable>
      {isOpen && (
        <>
          <AppText style={styles.text}>{t('jobs.sowPlant.fieldDistribution.deletionExplanation')}</AppText>
          {varieties.map(({ categoryId, name, originalPercentage }, index) => (
            <View key={index} style={styles.line}>
              <AppText style={[styles.text, styles.struck]}>
                {formatVarietyDisplay(categoriesMap[categoryId], name)}
              </AppText>
              {originalPercentage !== undefined && <AppText style={styles.struck}>{originalPercentage}%</AppText>}
            </View>
          ))}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 8, paddingHorizontal: 16, paddingBottom: 12, borderRadius: 8, backgroundColor: COLOR_RED_6 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1, fontSize: 14, color: COLOR_DANGER },
  closed: { transform: [{ rotate: '-90deg' }] },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  struck: { textDecorationLine: 'line-through' },
});
