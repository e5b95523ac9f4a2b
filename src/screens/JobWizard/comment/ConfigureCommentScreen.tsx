import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { useEditor, WizardStep } from '../WizardStep';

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
      entered={comment}
    >
      <SectionTitle title="jobs.comment" />
      <InputOutlined
        testID="jobCommentField"
        autoFocus
        multiline
        accessibilityLabel={t('jobs.comment')}
        placeholder={t('labels.commentPlaceholder')}
        value={comment}
        onChangeText={setComment}
        style={[styles.comment, comment === '' && styles.empty]}
      />
    </WizardStep>
  );
}

const styles = StyleSheet.create({ comment: { minHeight: 73 }, empty: { fontStyle: 'italic' } });
