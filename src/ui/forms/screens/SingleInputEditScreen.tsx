import { useState } from 'react';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FormScreen } from '../../FormScreen';
import { InputOutlined } from '../inputs/InputOutlined';
import { finish } from './InputScreenLayout';

export type SingleInputEditParams = {
  label: string;
  value?: string | null;
  /** "Edit" and the label, when absent */
  title?: string;
  onDone: (text: string) => void;
};

/** Edits one text, as it is typed. */
export function SingleInputEditScreen({ navigation, route }: ScreenProps<'SingleInputEdit'>) {
  const { t } = useIntl();
  const { label, value, title = `${t('labels.edit')} ${label.toLowerCase()}`, onDone } = route.params;
  const [text, setText] = useState(value ?? '');
  return (
    <FormScreen
      title={title}
      action={{ label: t('labels.save'), onPress: () => finish(navigation, () => onDone(text)) }}
    >
      <InputOutlined autoFocus label={label} value={text} onChangeText={setText} />
    </FormScreen>
  );
}
