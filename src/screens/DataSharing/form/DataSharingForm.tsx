import { StyleSheet, View } from 'react-native';
import { formatCategoryName } from '@/farm/fields/crops';
import { type Permissions, SWITCHABLE } from '@/farm/companies/permissions';
import type { FarmCrops } from '@/farm/members/cropAccess/useFarmCrops';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { toggleId } from '@/ui/forms/options/options';
import { ChoiceChip } from '@/ui/forms/record/ChoiceChip';
import { FieldsFocusedIcon, HarvestIcon, HoursIcon, JobsIcon, SalesIcon, type Icon } from '@/ui/icons';
import { CenterView, Divider } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { ToggleRow } from './ToggleRow';

type Switch = Exclude<keyof Permissions, 'categoryIds' | 'viewEmployees'>;

const GROUPS: { Icon: Icon; title: TextKey; switches: Switch[] }[] = [
  { Icon: FieldsFocusedIcon, title: 'dataSharing.fields', switches: ['viewFields'] },
  {
    Icon: JobsIcon,
    title: 'dataSharing.jobs',
    switches: ['viewAllJobLogs', 'allowJobRecommendations', 'allowJobExecution'],
  },
  { Icon: HarvestIcon, title: 'dataSharing.harvest', switches: ['viewHarvestLogs'] },
  { Icon: SalesIcon, title: 'dataSharing.sales', switches: ['canSaleToEnterprise'] },
  { Icon: HoursIcon, title: 'dataSharing.hours', switches: ['viewHours'] },
];

type DataSharingFormProps = {
  farmCrops: FarmCrops;
  values: Permissions;
  onChange: (changes: Partial<Permissions>) => void;
};

/** What a company may see and do: of which crops, and with which features */
export function DataSharingForm({ farmCrops: { crops, error, refetch }, values, onChange }: DataSharingFormProps) {
  const { t } = useIntl();
  const { categoryIds } = values;
  const selectAll = () => onChange(Object.fromEntries(SWITCHABLE.map((name) => [name, true])));
  return (
    <View>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t('dataSharing.cropCategory')}
      </AppText>
      <AppText style={styles.note}>{t('dataSharing.cropCategoryDescription')}</AppText>
      {crops ? (
        <View style={styles.chips}>
          {crops.map((crop) => (
            <ChoiceChip
              key={crop.id}
              label={formatCategoryName(crop)}
              isSelected={categoryIds.includes(crop.id)}
              onPress={() => onChange({ categoryIds: toggleId(categoryIds, crop.id) })}
            />
          ))}
        </View>
      ) : (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} style={styles.loader} />
      )}
      <Divider style={styles.divider} />
      <View style={styles.head}>
        <View style={styles.headTexts}>
          <AppText weight="bold" accessibilityRole="header" style={styles.title}>
            {t('dataSharing.permissions')}
          </AppText>
          <AppText style={styles.note}>{t('dataSharing.permissionsDescription')}</AppText>
        </View>
        {SWITCHABLE.some((name) => !values[name]) && (
          <LightButton onPress={selectAll} style={styles.selectAll}>
            {t('labels.selectAll')}
          </LightButton>
        )}
      </View>
      {GROUPS.map(({ Icon, title, switches }, index) => (
        <View key={title}>
          {index > 0 && <Divider style={styles.divider} />}
          <View style={styles.groupHead}>
            <CenterView style={styles.icon}>
              <Icon color={COLOR_MAIN} />
            </CenterView>
            <AppText weight="bold" style={styles.group}>
              {t(title)}
            </AppText>
          </View>
          <View style={styles.switches}>
            {switches.map((name, place) => (
              <ToggleRow
                key={name}
                label={t(`dataSharing.${name}`)}
                value={values[name]}
                onChange={(value) => onChange({ [name]: value })}
                disabled={name === 'viewFields'}
                showDivider={place < switches.length - 1}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 16, lineHeight: 24 },
  note: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, minHeight: 48, marginTop: 12 },
  loader: { paddingVertical: 16 },
  divider: { marginVertical: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 16 },
  headTexts: { flex: 1 },
  selectAll: { marginRight: -16 }, // its label ends where the switches do
  groupHead: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 32, height: 24 },
  group: { fontSize: 16 },
  switches: { marginTop: 4, marginLeft: 42 },
});
