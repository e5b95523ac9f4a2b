import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import {
  useGetCompanyMembers,
  useReadCompanyAccess,
  useRevokeEnterpriseCompanyAccess,
  useUpdateEnterpriseCompanyAccess,
} from '@/farm/companies/data';
import {
  companyPermissionAccessToFormValues,
  formValuesToEnterpriseCompanyAccessInput,
} from '@/farm/companies/permissions';
import { useFarmCrops, withGranted } from '@/farm/members/cropAccess/useFarmCrops';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import { AppText } from '@/ui/AppText';
import { LinkOffIcon, TeamsIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { type ScreenProps, useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK, COLOR_PRIMARY_50 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { SharingPage } from './form/SharingPage';

/** What a company with access may see and do from now on */
export function EditDataSharingScreen({ navigation, route }: ScreenProps<'EditDataSharing'>) {
  const { companyAccess } = route.params;
  const { company } = companyAccess;
  const farmCrops = useFarmCrops(useLocation().id);
  const readAccess = useReadCompanyAccess();
  const update = useUpdateEnterpriseCompanyAccess();
  const { save } = useSave();
  const tellSaved = useTellSaved();
  const { item, values, change, saveLatest } = useEditedRecord(
    { ...companyAccess, id: company.id }, // the tie between farm and company has no id
    async () => {
      const access = await readAccess(company.id);
      return access && { ...access, id: company.id };
    },
    companyPermissionAccessToFormValues,
  );
  const submit = () =>
    void save(
      () =>
        saveLatest((latest) =>
          update({ companyId: company.id, input: formValuesToEnterpriseCompanyAccessInput(latest) }),
        ),
      'errors.updateAdvisorCompanyAccess.message',
      () => {
        tellSaved(company.name);
        navigation.goBack();
      },
    );
  return (
    <SharingPage
      companyName={company.name ?? ''}
      farmCrops={withGranted(farmCrops, item.varietyCategories)}
      values={values}
      onChange={change}
      onCancel={navigation.goBack}
      onSave={submit}
    >
      <Divider style={styles.divider} />
      <AdvanceSettings companyId={company.id} companyName={company.name ?? ''} />
    </SharingPage>
  );
}

/** The company's people, and the end of its access */
function AdvanceSettings({ companyId, companyName }: { companyId: string; companyName: string }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { members } = useGetCompanyMembers(companyId);
  const revoke = useRevokeEnterpriseCompanyAccess();
  const { save } = useSave();
  const disconnect = () =>
    void save((key) => revoke({ companyId }, key), 'errors.revokeCompanyAccess.message', navigation.goBack);
  const ask = () =>
    showAlert(t('dataSharing.disconnectConfirmationText', { companyName: `"${companyName}"` }), undefined, [
      { text: t('labels.cancel'), style: 'cancel' },
      { text: t('dataSharing.disconnect'), style: 'destructive', onPress: disconnect },
    ]);
  return (
    <View style={styles.rows}>
      <Touchable
        onPress={() => navigation.navigate('EnterpriseCompanyMembersControl', { companyId, companyName })}
        style={styles.row}
      >
        <TeamsIcon color={COLOR_BLACK} />
        <AppText style={styles.text}>
          {t('dataSharing.viewCompanyMembersLabel')} <AppText weight="bold">({members?.length ?? 0})</AppText>
        </AppText>
      </Touchable>
      <Touchable onPress={ask} style={styles.row}>
        <LinkOffIcon color={COLOR_PRIMARY_50} />
        <AppText weight="bold" style={[styles.text, styles.revoke]}>
          {t('dataSharing.revokeAccess')}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: 24 },
  rows: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 44 },
  text: { flex: 1, fontSize: 16 },
  revoke: { color: COLOR_PRIMARY_50 },
});
