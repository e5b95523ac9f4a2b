import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import { RESTING, useScreenRest } from '@/ui/savingScreen';
import { DataSharingForm } from './DataSharingForm';

type SharingPageProps = ComponentProps<typeof DataSharingForm> & {
  companyName: string;
  onCancel: () => void;
  /** Called only with a crop to share. */
  onSave: () => void;
  /** Follows the form. */
  children?: ReactNode;
};

/** The form about one company, with its last word */
export function SharingPage({ companyName, onCancel, onSave, children, ...form }: SharingPageProps) {
  const { t } = useIntl();
  const isSaving = useScreenRest();
  const submit = () =>
    form.values.categoryIds.length > 0 ? onSave() : showAlert(t('dataSharing.selectAtLeastOneCategory'));
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('dataSharing.sharingPermissionsTitle')}
        subtitle={t('dataSharing.withCompanyName', { companyName })}
      />
      <View {...(isSaving && RESTING)} style={styles.form}>
        <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
          <DataSharingForm {...form} />
          {children}
        </ScrollView>
      </View>
      <FooterBar>
        <FooterBarButton secondary disabled={isSaving} onPress={onCancel}>
          {t('labels.cancel')}
        </FooterBarButton>
        <FooterBarButton busy={isSaving} disabled={!form.farmCrops.crops && !isSaving} onPress={submit}>
          {t('labels.save')}
        </FooterBarButton>
      </FooterBar>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ form: { flex: 1 }, content: { padding: 16, paddingBottom: 32 } });
