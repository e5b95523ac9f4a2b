import { useState } from 'react';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import type { ScreenProps } from '@/ui/navigation';
import { FormScreen } from '../../FormScreen';
import { InputOutlined } from '../inputs/InputOutlined';
import { useSavingReport } from '../../savingScreen';
import { useFormGuard } from '../../useLeaveGuard';
import { finish } from './InputScreenLayout';

export type SingleInputEditParams = {
  label: string;
  value?: string | null;
  /** "Edit" and the label, when absent */
  title?: string;
  /** Answers whether the text was taken: if not, the screen stays with it. */
  onDone: (text: string) => Promise<boolean>;
};

/** Edits one text, as it is typed. */
export function SingleInputEditScreen({ navigation, route }: ScreenProps<'SingleInputEdit'>) {
  const { t } = useIntl();
  const { label, value, title = `${t('labels.edit')} ${label.toLowerCase()}`, onDone } = route.params;
  const [text, setText] = useState(value ?? '');
  const [isSaving, setSaving] = useState(false);
  useSavingReport(isSaving);
  useFormGuard(text);
  const submit = async () => {
    setSaving(true);
    if (await onDone(text)) finish(navigation, noop);
    setSaving(false);
  };
  return (
    <FormScreen title={title} action={{ label: t('labels.save'), onPress: () => void submit() }}>
      <InputOutlined autoFocus label={label} value={text} onChangeText={setText} />
    </FormScreen>
  );
}
