import { Image } from 'expo-image';
import { SectionList, StyleSheet } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { EnterpriseLocationStatusEnum } from '@/core/schema/enums';
import { useGetLocationEnterpriseCompanyAccess } from '@/farm/companies/data';
import type { CompanyAccess } from '@/farm/companies/permissions';
import { type TextKey, useIntl } from '@/i18n';
import { getInitialsFromString } from '@/lib/text';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ChevronRightIcon } from '@/ui/icons';
import { CenterView, COLUMN, SafeScreenContainer } from '@/ui/layout';
import { type ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

const SECTIONS: { status: EnterpriseLocationStatusEnum; title: TextKey }[] = [
  { status: EnterpriseLocationStatusEnum.Pending, title: 'dataSharing.requests' },
  { status: EnterpriseLocationStatusEnum.Active, title: 'labels.active' },
];

/** The companies that ask for the farm's data, and those that have access to it */
export function DataSharingSettingsScreen({ navigation }: ScreenProps<'DataSharingSettings'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useGetLocationEnterpriseCompanyAccess();
  useKeepFresh(refetch);
  const pull = usePull(refetch);

  const open = (companyAccess: CompanyAccess) =>
    companyAccess.status === EnterpriseLocationStatusEnum.Pending
      ? navigation.navigate('EnterpriseHubInvitation', { companyId: companyAccess.company.id })
      : navigation.navigate('EditDataSharing', { companyAccess });
  const all = data?.locationEnterpriseCompanyAccess ?? [];
  const sections = SECTIONS.map((section) => ({
    ...section,
    data: all.filter(({ status }) => status === section.status),
  })).filter((section) => section.data.length > 0);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('dataSharing.title')} />
      {data ? (
        <SectionList
          sections={sections}
          keyExtractor={({ company }) => company.id}
          renderSectionHeader={({ section }) => (
            <AppText weight="bold" accessibilityRole="header" style={styles.section}>
              {t(section.title)}
            </AppText>
          )}
          renderItem={({ item }) => <CompanyItem item={item} onPress={() => open(item)} />}
          ListEmptyComponent={<NoData style={styles.empty}>{t('dataSharing.noData')}</NoData>}
          {...pull}
          contentContainerStyle={[COLUMN, styles.content]}
        />
      ) : (
        <ScreenLoader title={t('dataSharing.loadingText')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

const CompanyItem = ({ item: { company }, onPress }: { item: CompanyAccess; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.company}>
    <CompanyLogo imageUrl={company.image?.path} companyName={company.name ?? ''} />
    <AppText style={styles.name}>{company.name}</AppText>
    <ChevronRightIcon color={COLOR_BLACK_60} />
  </Touchable>
);

const CompanyLogo = ({ imageUrl, companyName }: { imageUrl: string | undefined; companyName: string }) =>
  imageUrl ? (
    <Image source={imageUrl} accessibilityLabel="" style={styles.logo} />
  ) : (
    <CenterView style={styles.logo}>
      <AppText allowFontScaling={false} aria-hidden style={styles.initials}>
        {getInitialsFromString(companyName)}
      </AppText>
    </CenterView>
  );

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 32 },
  section: { paddingVertical: 8, fontSize: 14, backgroundColor: COLOR_WHITE },
  empty: { marginTop: 24 },
  company: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 72,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  name: { flex: 1, fontSize: 16 },
  logo: { width: 40, height: 40, borderRadius: 8 },
  initials: { fontSize: 24, color: COLOR_MAIN },
});
