import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation, useLocationPermissions, useLocationTypeCheck } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import type { JobTypeEnum } from '@/core/schema/enums';
import { useIsTreatmentForIntegrationExist, useTreatmentLibraries } from '@/farm/products/catalogueData';
import type { CompanyWithLibraries, Library } from '@/farm/products/partners';
import type { Product } from '@/farm/products/data';
import { SourceImage } from '@/farm/products/ProductImages';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { Divider } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { BottomSheetModal, SheetScrollView } from '@/ui/overlays/BottomSheetModal';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { OpacityPressable } from '@/ui/touch/OpacityPressable';
import { getWaysToAdd, type WayToAdd } from './waysToAdd';

type AddNewProductBottomSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  /** Called once there is a new product; it is told which, if it is one of his own. */
  onDone: (product?: Product) => void;
  /** Of the job that the product is for */
  jobType?: JobTypeEnum;
};

/** While it isn't known who else offers products, `isKnown` is false: an answer that is missing is no "nobody". */
function useWaysToAdd(jobType?: JobTypeEnum) {
  const { isSIEXLocation } = useLocationTypeCheck();
  const { canCreateGovernmentTreatments } = useLocationPermissions();
  const official = useIsTreatmentForIntegrationExist({ skip: isSIEXLocation || !canCreateGovernmentTreatments });
  const hasOfficial = official.isTreatmentForIntegrationExist;
  const { companies, ...partners } = useTreatmentLibraries();
  const readAgain = () => Promise.all([official.error && official.refresh(), partners.error && partners.refetch()]);
  return {
    ways: getWaysToAdd({ isSIEXLocation, hasOfficial, companies: companies ?? [], jobType }),
    // The Spanish registry has its own ways.
    isKnown: isSIEXLocation || (companies !== undefined && (hasOfficial || !(official.loading || official.error))),
    error: official.error ?? partners.error,
    readAgain,
  };
}

/** Asks where a new product is to come from, and leads there. */
export function AddNewProductBottomSheet({ isOpen, onClose, onDone, jobType }: AddNewProductBottomSheetProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { ways, isKnown, error, readAgain } = useWaysToAdd(jobType);
  /** The partner among whose libraries one chooses */
  const [partner, setPartner] = useState<CompanyWithLibraries>();
  const close = () => {
    setPartner(undefined);
    onClose();
  };

  const openLibrary = ({ company }: CompanyWithLibraries, library: Library) => {
    close();
    navigation.navigate('AddNewProduct', { company, library, onDone });
  };
  const take = (way: WayToAdd) => {
    if (way.id === 'partner') return way.libraries.length > 1 ? setPartner(way) : openLibrary(way, way.libraries[0]);
    close();
    if (way.id === 'government') navigation.navigate('AddNewProduct', { isGovernmentProduct: true, onDone });
    else navigation.navigate('CreateProduct', way.type ? { type: way.type, onDone } : { onDone });
  };
  return (
    <BottomSheetModal isOpen={isOpen} onClose={close} enableDynamicSizing showCloseButton>
      <SheetScrollView contentContainerStyle={styles.content}>
        {partner ? (
          <>
            <LibrarySelectionHeader {...partner} onBack={() => setPartner(undefined)} />
            {partner.libraries.map((library) => (
              <Row key={library.id} title={library.name} onPress={() => openLibrary(partner, library)} />
            ))}
          </>
        ) : (
          <>
            <AppText weight="bold" accessibilityRole="header" style={styles.title}>
              {t('treatments.newTreatmentsAndProducts.addNewProduct.title')}
            </AppText>
            <AppText style={styles.subtitle}>{t('treatments.newTreatmentsAndProducts.addNewProduct.subtitle')}</AppText>
            {ways.map((way) => (
              <Way key={way.id === 'partner' ? way.company.id : way.id} way={way} onPress={() => take(way)} />
            ))}
            {!isKnown && <ScreenLoader error={error} onRetry={readAgain} style={styles.loader} />}
          </>
        )}
      </SheetScrollView>
    </BottomSheetModal>
  );
}

function Way({ way, onPress }: { way: WayToAdd; onPress: () => void }) {
  const { t } = useIntl();
  const { country } = useLocation();
  const profile = useProfile();
  if (way.id === 'partner')
    return (
      <Row
        picture={<SourceImage size={48} image={way.company.image?.path} company={way.company} />}
        title={way.company.name ?? ''}
        subtitle={t('treatments.newTreatmentsAndProducts.addNewProduct.partnerSubtitle')}
        onPress={onPress}
      />
    );
  const isOwn = way.id === 'own';
  const picture = isOwn ? <UserPic user={profile} size={48} /> : <SourceImage size={48} country={country} />;
  return <Row picture={picture} title={t(way.title)} subtitle={t(way.subtitle)} onPress={onPress} />;
}

type LibrarySelectionHeaderProps = CompanyWithLibraries & { onBack: () => void };

function LibrarySelectionHeader({ company, onBack }: LibrarySelectionHeaderProps) {
  const { t } = useIntl();
  return (
    <View style={styles.row}>
      <SourceImage size={48} image={company.image?.path} company={company} isAlone />
      <View style={styles.texts}>
        <AppText weight="bold" accessibilityRole="header" style={styles.rowTitle}>
          {t('treatments.newTreatmentsAndProducts.selectLibrary.title')}
        </AppText>
        <AppText style={styles.rowSubtitle}>{company.name}</AppText>
      </View>
      <LightButton onPress={onBack}>{t('labels.back')}</LightButton>
    </View>
  );
}

type RowProps = { picture?: ReactNode; title: string; subtitle?: string; onPress: () => void };

const Row = ({ picture, title, subtitle, onPress }: RowProps) => (
  <>
    <Divider />
    <OpacityPressable onPress={onPress} style={styles.row}>
      {picture}
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.rowTitle}>
          {title}
        </AppText>
        {subtitle && <AppText style={styles.rowSubtitle}>{subtitle}</AppText>}
      </View>
    </OpacityPressable>
  </>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 32 },
  loader: { paddingVertical: 24 },
  title: { fontSize: 24 },
  subtitle: { marginVertical: 16, fontSize: 16, color: COLOR_BLACK_60 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
  rowTitle: { fontSize: 16 },
  rowSubtitle: { fontSize: 14, color: COLOR_BLACK_60 },
});
