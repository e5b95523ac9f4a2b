import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { useEditor, WizardStep } from '../WizardStep';
import { AssigneeSection, useAssignee } from './AssigneeSection';

/** Who does the job. His name stands in the record. */
export function ConfigureMembersScreen() {
  const { t } = useIntl();
  const editor = useEditor();
  const [assignee, setAssignee] = useAssignee();
  const keep = () => useJobStore.getState().changeAssignedAccount(assignee);
  const confirm = () => {
    keep();
    return { assignedAccountId: assignee.assignedAccountId };
  };
  return (
    <WizardStep
      texts="configureMembers"
      subtitle={t('jobs.configureMembers.subtitle')}
      editor={editor}
      confirm={confirm}
      keep={keep}
      entered={assignee.assignedAccountId}
    >
      <AssigneeSection assignee={assignee} onChange={setAssignee} isModal={editor.isEditing} />
    </WizardStep>
  );
}
