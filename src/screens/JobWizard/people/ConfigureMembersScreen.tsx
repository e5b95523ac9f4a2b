import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { useJobStore } from '@/farm/jobDraft/store';
import type { DraftAssignee } from '@/farm/jobDraft/types';
import { useLocationMembers } from '@/farm/members';
import { SelectableDriver } from '@/farm/members/SelectableDriver';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AddButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';
import { useEditor, WizardStep } from '../WizardStep';
import { getRolesForJob, listAssignees } from './logic';

/** Who does the job. His name stands in the record. */
export function ConfigureMembersScreen({
  navigation,
}: ScreenProps<'ConfigureMembers'> | ScreenProps<'ConfigureMembersModal'>) {
  const { t } = useIntl();
  const editor = useEditor();
  const profile = useProfile();
  const { canManageFarm } = useLocationPermissions();
  const { data } = useLocationMembers();
  const jobType = useJobStore((draft) => draft.jobType);
  const [assignee, setAssignee] = useState<DraftAssignee>(
    () => useJobStore.getState().assignedAccount ?? { ...profile, assignedAccountId: profile.id },
  );
  const accounts = listAssignees(data?.members, jobType, profile);

  const confirm = () => {
    useJobStore.getState().changeAssignedAccount(assignee);
    return { assignedAccountId: assignee.assignedAccountId };
  };
  const invite = () =>
    navigation.navigate(editor.isEditing ? 'InviteMemberModal' : 'InviteMember', {
      availableRolesForAssign: new Set(getRolesForJob(jobType)),
      onDone: () => navigation.pop(2),
    });
  return (
    <WizardStep
      texts="configureMembers"
      subtitle={t('jobs.configureMembers.subtitle')}
      editor={editor}
      confirm={confirm}
    >
      <View style={styles.heading}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('jobs.configureMembers.subtitle')}
        </AppText>
        <InfoTooltip text={t('jobs.configureMembers.helperText')} />
      </View>
      {canManageFarm && <AddButton onPress={invite}>{t('profile.farmDetails.invitePeople.title')}</AddButton>}
      <View accessibilityRole="radiogroup" style={styles.list}>
        {accounts.map((account, index) => (
          <View key={account.id}>
            {index > 0 && <Divider />}
            <SelectableDriver
              driver={account}
              selected={account.id === assignee.assignedAccountId}
              nameSuffix={account.id === profile.id ? `(${t('labels.you').toLowerCase()})` : undefined}
              onSelect={(id) => setAssignee({ ...account, assignedAccountId: id })}
            />
          </View>
        ))}
      </View>
    </WizardStep>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  title: { fontSize: 18 },
  list: { marginTop: 8 },
});
