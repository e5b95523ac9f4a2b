import { useState } from 'react';
import { View } from 'react-native';
import { useLocationPermissions, useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum, JobTypeEnum } from '@/core/schema/enums';
import { useLocationMembers } from '@/farm/members';
import { listAssignees } from '@/farm/members/assignees';
import { SelectableDriver } from '@/farm/members/SelectableDriver';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { FormScreen } from '@/ui/FormScreen';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { Divider } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import type { PlannedAssignee } from './plan';
import { useStep } from './useStep';

/** Who opens the valves. An advisor plans for himself. */
export function IrrigationJobMembersScreen({ navigation, route }: ScreenProps<'IrrigationJobMembers'>) {
  const { t } = useIntl();
  const { isAdvisor } = useUserData();
  const { canManageFarm } = useLocationPermissions();
  const profile = useProfile();
  const { data } = useLocationMembers();
  const [assignee, setAssignee] = useState<PlannedAssignee>(
    route.params.assignedAccount ?? { ...profile, assignedAccountId: profile.id },
  );
  useFormGuard(assignee);
  const { label, onPress } = useStep('IrrigationJobMembers', route.params)({ assignedAccount: assignee });
  const invite = () =>
    navigation.navigate('InviteMember', {
      availableRolesForAssign: new Set(Object.values(AccountRoleEnum)),
      onDone: () => navigation.pop(2),
    });
  return (
    <FormScreen
      title={t('jobs.selectField.title')}
      subtitle={t(isAdvisor ? 'jobs.comment' : 'jobs.irrigationJobMembers.assign')}
      action={{ label, onPress }}
    >
      {!isAdvisor && (
        <>
          <SectionTitle
            title="jobs.configureEquipment.assignDriver"
            action={
              canManageFarm && <AddButton onPress={invite}>{t('profile.farmDetails.invitePeople.title')}</AddButton>
            }
          />
          <View accessibilityRole="radiogroup">
            {listAssignees(data?.members, JobTypeEnum.IrrigateFertigate, profile).map((account) => (
              <SelectableDriver
                key={account.id}
                driver={account}
                selected={account.id === assignee.assignedAccountId}
                onSelect={(id) => setAssignee({ ...account, assignedAccountId: id })}
              />
            ))}
          </View>
          <Divider />
        </>
      )}
    </FormScreen>
  );
}
