import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl, type TextKey } from '@/i18n';
import { AddButton, NewRemoveButton } from '../../controls/buttons';
import { emptied, isFilled, type Form } from './form';
import { SectionTitle } from './SectionTitle';

type FormSectionProps<Values> = {
  title: TextKey;
  form: Form<Values>;
  /** The section opens when one of them has a value, and its trash can empties them all. */
  names: readonly (keyof Values)[];
  canAdd?: boolean;
  canRemove?: boolean;
  children: ReactNode;
};

/** Optional details that belong together: added by a button, and taken out again as a whole */
export function FormSection<Values extends object>({
  title,
  form,
  names,
  canAdd = true,
  canRemove = true,
  children,
}: FormSectionProps<Values>) {
  const { t } = useIntl();
  const hasValues = names.some((name) => isFilled(form.values[name]));
  const [isOpen, setOpen] = useState(hasValues);
  if (hasValues && !isOpen) setOpen(true);

  const remove = () => {
    form.change(emptied(names));
    setOpen(false);
  };
  return (
    <View style={styles.section}>
      <SectionTitle
        title={title}
        action={
          isOpen
            ? canRemove && <NewRemoveButton accessibilityLabel={`${t('labels.delete')} ${t(title)}`} onPress={remove} />
            : canAdd && <AddButton onPress={() => setOpen(true)}>{t('labels.add')}</AddButton>
        }
      />
      {isOpen && children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginVertical: 8 },
});
