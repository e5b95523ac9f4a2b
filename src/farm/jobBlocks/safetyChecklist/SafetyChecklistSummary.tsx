import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type * as Api from '@/core/graphql/api';
import { SafetyChecklistItemTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { CheckmarkSmallIcon } from '@/ui/icons';
import { COLOR_BLACK_60 } from '@/ui/theme';

type SafetyChecklistSummaryProps = ComponentProps<typeof View> & {
  jobSafetyCheckList: Api.JobFragment['safetyChecklist'] | undefined;
};

/** What was confirmed before the work began */
export function SafetyChecklistSummary({ jobSafetyCheckList, ...rest }: SafetyChecklistSummaryProps) {
  const { t } = useIntl();
  const confirmed = jobSafetyCheckList?.filter(({ checked }) => checked) ?? [];
  if (confirmed.length === 0) return null;
  return (
    <View {...rest}>
      {confirmed.map(({ name }) => (
        <View key={name} style={styles.row}>
          <CheckmarkSmallIcon color={COLOR_BLACK_60} />
          <AppText style={styles.text}>
            {t(
              name === SafetyChecklistItemTypeEnum.ProductLabelsRead
                ? 'jobs.jobSummary.safetyChecklistSummary.productLabelsRead'
                : 'jobs.jobSummary.safetyChecklistSummary.personalProtectionEquipmentUsed',
            )}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontSize: 14, lineHeight: 20 },
});
