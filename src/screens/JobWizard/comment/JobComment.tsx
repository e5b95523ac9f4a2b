import type { ComponentProps } from 'react';
import { useIntl } from '@/i18n';
import { FieldWrapper } from '@/ui/forms/fields/FieldWrapper';
import { TextField } from '@/ui/forms/fields/TextField';

type JobCommentProps = ComponentProps<typeof FieldWrapper> & {
  comment: string;
  onChange: (comment: string) => void;
  placeholder?: string;
  italics?: boolean;
  autoFocus?: boolean;
};

export function JobComment({ comment, onChange, placeholder, italics, autoFocus, ...rest }: JobCommentProps) {
  const { t } = useIntl();
  return (
    <FieldWrapper label={t('jobs.comment')} {...rest}>
      <TextField
        multiline
        testID="jobCommentField"
        value={comment}
        onChangeText={onChange}
        placeholder={placeholder}
        italics={italics}
        autoFocus={autoFocus}
        style={{ minHeight: 73 }}
      />
    </FieldWrapper>
  );
}
