import { useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { AccountRoleEnum } from '@/core/schema/enums';
import { AccessSection } from '@/farm/members/cropAccess/AccessSection';
import { useNewAdvisorCrops } from '@/farm/members/cropAccess/useFarmCrops';
import { splitName } from '@/farm/members/logic';
import { useInviteSiexMembers } from '@/farm/registries/data';
import { useIntl } from '@/i18n';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { ScreenProps } from '@/ui/navigation';
import { formatUserName } from '@/ui/people/UserPic';

/** Invites somebody whom the register names. His address is the register's: without one there is nobody to invite. */
export function SaveReaMemberScreen({ navigation, route }: ScreenProps<'SaveReaMember'>) {
  const { t } = useIntl();
  const { person, memberType } = route.params;
  const { email, personalId } = person;
  const isAdvisor = memberType === AccountRoleEnum.Advisor;
  const { farmCrops, chosenIds, setChosenIds } = useNewAdvisorCrops(useLocation().id, !isAdvisor);
  const inviteMembers = useInviteSiexMembers();
  const { save } = useSave();
  const [name, setName] = useState(formatUserName(person.firstName, person.lastName));

  const input = { ...splitName(name), email, role: memberType, fieldCategoryIds: chosenIds, personalId };
  const submit = () =>
    void save(
      (key) => inviteMembers({ inputs: [input] }, key),
      'errors.importReaMembers.message',
      () => navigation.navigate('ManageMembers'),
    );
  return (
    <FormScreen title={name || t('labels.invite')} action={{ label: t('labels.save'), onPress: submit }}>
      <SectionTitle title="labels.details" />
      <InputOutlined
        label={t('profile.manageMembers.form.name')}
        placeholder={t('profile.manageMembers.form.namePlaceholder')}
        value={name}
        onChangeText={setName}
        autoComplete="name"
      />
      <InputOutlined
        disabled
        label={t('profile.manageMembers.form.email')}
        placeholder={t('profile.manageMembers.form.emailPlaceholder')}
        value={email ?? ''}
        warning={!email}
      />
      <AccessSection role={memberType} farmCrops={farmCrops} chosenIds={chosenIds} onChange={setChosenIds} />
    </FormScreen>
  );
}
