import { StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { AccountRoleEnum } from '@/core/schema/enums';
import { AccessSection } from '@/farm/members/cropAccess/AccessSection';
import { type FarmCrops, useFarmCrops, withGranted } from '@/farm/members/cropAccess/useFarmCrops';
import { useReadPerson, useUpdateAdvisorFieldCategories } from '@/farm/members/data';
import type { FarmPerson } from '@/farm/members/logic';
import { useIntl } from '@/i18n';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { useModalOffsetCompensator } from '@/ui/forms/inputs/useModalOffsetCompensator';
import type { ScreenProps } from '@/ui/navigation';
import { UserPic } from '@/ui/people/UserPic';
import { MemberPlantProtectionCertificate } from './MemberPlantProtectionCertificate';

/** Who somebody on the farm is. What an advisor may see can be changed. */
export function EditMemberScreen({
  navigation,
  route,
}: ScreenProps<'EditMemberModal'> | ScreenProps<'EditAdvisorAccessModal'>) {
  const { t } = useIntl();
  const { member } = route.params;
  const { account, roles } = member;
  const isAdvisor = roles[0] === AccountRoleEnum.Advisor;
  const farmCrops = useFarmCrops(useLocation().id, !isAdvisor);
  const { granted, values, change, saveCrops } = useAdvisorAccess(member, farmCrops);
  const { save } = useSave();
  const tellSaved = useTellSaved();
  const name = `${account.firstName ?? ''} ${account.lastName ?? ''}`.trim();

  const submit = () =>
    save(
      async () => isAdvisor && saveCrops(),
      'errors.updateUserFieldCategory.message',
      () => {
        if (isAdvisor) tellSaved(name);
        navigation.goBack();
      },
    );
  const certificate = account.plantProtectionCertificate;
  return (
    <FormScreen
      modal
      title={t('profile.farmDetails.completeInvitation.viewInfo')}
      action={{ label: t('labels.save'), onPress: submit }}
      contentStyle={useModalOffsetCompensator(true)}
    >
      <UserPic user={account} size={64} style={styles.picture} />
      <SectionTitle title="labels.details" />
      {name !== '' && <InputOutlined disabled label={t('profile.manageMembers.form.name')} value={name} />}
      <InputOutlined disabled label={t('profile.manageMembers.form.email')} value={account.email ?? ''} />
      <MemberPlantProtectionCertificate
        registrationNumber={certificate?.registrationNumber ?? ''}
        expirationDate={certificate?.expirationDate ?? ''}
      />
      <AccessSection
        role={roles[0]}
        farmCrops={withGranted(farmCrops, granted)}
        chosenIds={values.cropIds}
        onChange={(cropIds) => change({ cropIds })}
      />
    </FormScreen>
  );
}

/** A member as a record with an id of its own */
const toRecord = ({ account, categories }: FarmPerson) => ({ id: account.id, categories });

/** Only what was ticked or unticked here changes; what a colleague has granted meanwhile stays. */
function useAdvisorAccess(member: FarmPerson, { crops }: FarmCrops) {
  const readPerson = useReadPerson();
  const updateCrops = useUpdateAdvisorFieldCategories();
  const readRecord = async () => {
    const person = await readPerson(member.account.id);
    return person && toRecord(person);
  };
  // An advisor without a list of his own sees all.
  const { item, values, change, saveLatest } = useEditedRecord(toRecord(member), readRecord, ({ categories }) => ({
    cropIds: (categories ?? crops ?? []).map(({ id }) => id),
  }));
  const saveCrops = () =>
    saveLatest(async ({ cropIds }, { id }) => {
      const isSaved = await updateCrops({ accountId: id, fieldCategoryIds: cropIds });
      if (!isSaved) throw new OvertakenError('errors.recordIsGone.message'); // he is no advisor any more
    });
  return { granted: item.categories, values, change, saveCrops };
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginBottom: 16 },
});
