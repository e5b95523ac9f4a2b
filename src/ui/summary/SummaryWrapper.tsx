import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../AppText';
import { FieldWrapper } from '../forms/fields/FieldWrapper';
import { PencilIcon } from '../icons';
import { CenterView } from '../layout';
import { COLOR_BLACK_60 } from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable, type TouchableProps } from '../touch/Touchable';

export type SummaryProps = ComponentProps<typeof FieldWrapper> & {
  /** Opens whatever changes the block. Without it there is no pencil. */
  onEdit?: () => void;
  /** A change of the record is on its way: the next one has to wait for its answer. */
  processing?: boolean;
};

/** One labelled part of a record */
export const SummaryWrapper = ({ onEdit, processing = false, ...rest }: SummaryProps) => (
  <FieldWrapper
    {...rest}
    appendToHeader={
      onEdit
        ? () => (
            <EditButton
              onPress={onEdit}
              disabled={processing}
              what={rest.label}
              testID={rest.testID && `${rest.testID}-editButton`}
            />
          )
        : rest.appendToHeader
    }
  />
);

export const SummaryText = ({ style, ...rest }: ComponentProps<typeof AppText>) => (
  <AppText {...rest} style={[styles.text, style]} />
);

const SummaryButton = ({ children, ...rest }: TouchableProps) => (
  <Touchable hitSlop={hitSlop(12)} {...rest}>
    <CenterView style={styles.button}>{children}</CenterView>
  </Touchable>
);

type EditButtonProps = Omit<TouchableProps, 'children'> & {
  /** Tells the pencils of a page apart for those who can't see them. */
  what?: string;
};

export function EditButton({ what = '', style, ...rest }: EditButtonProps) {
  const { t } = useIntl();
  return (
    <SummaryButton
      accessibilityLabel={`${t('labels.edit')} ${what}`.trim()}
      {...rest}
      style={[rest.disabled && styles.disabled, style]}
    >
      <PencilIcon color={COLOR_BLACK_60} />
    </SummaryButton>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 22 },
  button: { width: 24, height: 24 },
  disabled: { opacity: 0.4 },
});
