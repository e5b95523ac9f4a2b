import { useEffect } from 'react';
import { View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { useJobStore } from '@/farm/jobDraft/store';
import type { DraftAssignee } from '@/farm/jobDraft/types';
import { useLocationMembers } from '@/farm/members';
import { getRolesForJob, listAssignees } from '@/farm/members/assignees';
import { SelectableDriver } from '@/farm/members/SelectableDriver';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { StepSection } from '../StepSection';
import { useDraftCopy } from '../useDraftCopy';

/** Who has the job so far; at first whoever plans it */
export function useAssignee() {
  const profile = useProfile();
  const [chosen, setAssignee] = useDraftCopy((draft) => draft.assignedAccount);
  const assignee: DraftAssignee = chosen ?? { ...profile, assignedAccountId: profile.id };
  return [assignee, setAssignee] as const;
}

/** Who did last year's job may have left the farm: its copy falls to whoever plans it, until he chooses somebody else. */
export function useRemainingAssignee(): void {
  const profile = useProfile();
  const { data } = useLocationMembers();
  const id = useJobStore((draft) => draft.assignedAccount?.assignedAccountId);
  const hasLeft = Boolean(id && data && !data.members.some(({ account }) => account.id === id));
  useEffect(() => {
    if (hasLeft) useJobStore.getState().changeAssignedAccount({ ...profile, assignedAccountId: profile.id });
  }, [hasLeft, profile]);
}

type AssigneeSectionProps = {
  assignee: DraftAssignee;
  onChange: (assignee: DraftAssignee) => void;
  /** Over a modal screen the invitation is one, too. */
  isModal: boolean;
};

/** The people of the farm who can do the job, and the way to one who isn't there yet */
export function AssigneeSection({ assignee, onChange, isModal }: AssigneeSectionProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const profile = useProfile();
  const { canManageFarm } = useLocationPermissions();
  const { data } = useLocationMembers();
  const jobType = useJobStore((draft) => draft.jobType);
  const invite = () =>
    navigation.navigate(isModal ? 'InviteMemberModal' : 'InviteMember', {
      availableRolesForAssign: new Set(getRolesForJob(jobType)),
      onDone: () => navigation.pop(2),
    });
  return (
    <StepSection
      title={t('jobs.configureMembers.subtitle')}
      help={t('jobs.configureMembers.helperText')}
      action={canManageFarm && <AddButton onPress={invite}>{t('profile.farmDetails.invitePeople.title')}</AddButton>}
    >
      <View accessibilityRole="radiogroup">
        {listAssignees(data?.members, jobType, profile).map((account, index) => (
          <View key={account.id}>
            {index > 0 && <Divider />}
            <SelectableDriver
              driver={account}
              selected={account.id === assignee.assignedAccountId}
              nameSuffix={account.id === profile.id ? `(${t('labels.you').toLowerCase()})` : undefined}
              onSelect={(id) => onChange({ ...account, assignedAccountId: id })}
            />
          </View>
        ))}
      </View>
    </StepSection>
  );
}
