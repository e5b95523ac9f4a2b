import { ScrollView, StyleSheet, View } from 'react-native';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import { CloseButton } from '@/ui/headers/buttons';
import { FieldsIcon, HarvestIcon, HoursIcon, JobsIcon, SalesIcon, TeamsIcon, type Icon } from '@/ui/icons';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';

/** What can be shared. The last two explain themselves. */
const ITEMS: { Icon: Icon; title: TextKey; text?: TextKey }[] = [
  { Icon: FieldsIcon, title: 'dataSharing.fields', text: 'dataSharing.dataHelper.fieldsDesc' },
  { Icon: JobsIcon, title: 'dataSharing.jobs', text: 'dataSharing.dataHelper.jobsDesc' },
  { Icon: HarvestIcon, title: 'dataSharing.harvest', text: 'dataSharing.dataHelper.harvestDesc' },
  { Icon: SalesIcon, title: 'dataSharing.sales', text: 'dataSharing.dataHelper.salesDesc' },
  { Icon: HoursIcon, title: 'dataSharing.hours' },
  { Icon: TeamsIcon, title: 'dataSharing.employees' },
];

export function DataSharingHelperScreen() {
  const { t } = useIntl();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader headerLeft={<CloseButton />} />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('dataSharing.dataHelper.title')}
        </AppText>
        <AppText style={styles.text}>{t('dataSharing.dataHelper.desc')}</AppText>
        <Divider />
        {ITEMS.map(({ Icon, title, text }) => (
          <View key={title} style={styles.item}>
            <View style={styles.head}>
              <Icon color={COLOR_MAIN} />
              <AppText weight="bold" style={styles.name}>
                {t(title)}
              </AppText>
            </View>
            {text && <AppText style={styles.text}>{t(text)}</AppText>}
          </View>
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, padding: 16, paddingBottom: 32 },
  title: { fontSize: 24, lineHeight: 32 },
  text: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  item: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { fontSize: 16 },
});
