import { useRef, useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { usePrePromptControls } from '@/core/prompts';
import { AccountRoleEnum } from '@/core/schema/enums';
import { AccessSection } from '@/farm/members/cropAccess/AccessSection';
import { useNewAdvisorCrops } from '@/farm/members/cropAccess/useFarmCrops';
import { useInviteMember, useReadMembers } from '@/farm/members/data';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { FormScreen } from '@/ui/FormScreen';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { useModalOffsetCompensator } from '@/ui/forms/inputs/useModalOffsetCompensator';
import type { ScreenProps } from '@/ui/navigation';
import { type Invitation, isMember, makeInvitation } from './logic';

const TITLES = {
  [AccountRoleEnum.Driver]: 'crewTitle',
  [AccountRoleEnum.Advisor]: 'advisorTitle',
  [AccountRoleEnum.Manager]: 'managerTitle',
} as const;

/** Who is invited, and what he may see if he is an advisor */
export function CompleteMemberInvitationScreen({
  navigation,
  route,
}: ScreenProps<'CompleteMemberInvitation'> | ScreenProps<'CompleteMemberInvitationModal'>) {
  const { t } = useIntl();
  const { memberType, onDone } = route.params;
  const isModal = route.name === 'CompleteMemberInvitationModal';
  const isAdvisor = memberType === AccountRoleEnum.Advisor;
  const { farmCrops, chosenIds, setChosenIds } = useNewAdvisorCrops(useLocation().id, !isAdvisor);
  const readMembers = useReadMembers();
  const inviteMember = useInviteMember();
  const { showPrePromptWhenFarmerInvitesMember } = usePrePromptControls();
  const { values, change, save } = useNewRecord({ name: '', email: '' });
  const { name, email } = values;
  const [inputs] = useState(() => new InputHelper(['name', 'email']));
  const sentTo = useRef<string>(undefined);

  const invitation = makeInvitation(name, email);
  /** False for who is a member already. After a lost answer he may be one by this very invitation. */
  const invite = async (input: Invitation, key: RecordKey) => {
    if (input.email !== sentTo.current && isMember(await readMembers(), input.email)) return false;
    sentTo.current = input.email;
    await inviteMember(memberType, input, chosenIds, key);
    return true;
  };
  const goOn = (isInvited: boolean) => {
    if (!isInvited) return showAlert(t('errors.inviteMember.title'), t('errors.inviteMember.message'));
    showPrePromptWhenFarmerInvitesMember();
    if (onDone) onDone();
    else navigation.navigate('ManageMembers');
  };
  const send = () => invitation && save((key) => invite(invitation, key), 'errors.invitePeople.message', goOn);
  return (
    <FormScreen
      modal={isModal}
      title={t(`profile.farmDetails.completeInvitation.${TITLES[memberType]}`)}
      action={{ label: t('labels.send'), onPress: send }}
      contentStyle={useModalOffsetCompensator(isModal)}
    >
      <SectionTitle title="labels.details" />
      <InputOutlined
        {...inputs.getInputProps('name')}
        label={t('profile.manageMembers.form.name')}
        value={name}
        onChangeText={(text) => change({ name: text })}
        autoComplete="name"
      />
      <InputOutlined
        {...inputs.getInputProps('email')}
        label={t('profile.manageMembers.form.email')}
        value={email}
        warning={!invitation}
        onChangeText={(text) => change({ email: text })}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
      />
      <AccessSection required role={memberType} farmCrops={farmCrops} chosenIds={chosenIds} onChange={setChosenIds} />
    </FormScreen>
  );
}
