import { useState } from 'react';
import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { useEditor, WizardStep } from '../WizardStep';
import { JobComment } from './JobComment';

/** What the crew should know. It becomes the first comment of the job. */
export function ConfigureCommentScreen() {
  const { t } = useIntl();
  const editor = useEditor();
  const [comment, setComment] = useState(() => useJobStore.getState().comment ?? '');
  const keep = () => useJobStore.getState().setComment(comment);
  return (
    <WizardStep
      texts="configureComments"
      subtitle={t('jobs.configureComments.subtitle')}
      editor={editor}
      confirm={keep}
      keep={keep}
      contentStyle={{ paddingHorizontal: 0 }}
    >
      <JobComment
        autoFocus
        comment={comment}
        onChange={setComment}
        placeholder={t('labels.commentPlaceholder')}
        labelTextStyle={{ fontSize: 16 }}
        italics={comment === ''}
      />
    </WizardStep>
  );
}
