import type { ReactNode } from 'react';
import { useIntl } from '@/i18n';
import { AddButton, NewRemoveButton } from '@/ui/controls/buttons';
import { StepSection } from '../StepSection';

type OptionalSectionProps = {
  title: string;
  isOpen: boolean;
  onOpen: () => void;
  /** Empties what the section asks for, too. */
  onRemove: () => void;
  children: ReactNode;
};

/** What a step asks for only when it is wanted */
export function OptionalSection({ title, isOpen, onOpen, onRemove, children }: OptionalSectionProps) {
  const { t } = useIntl();
  const action = isOpen ? (
    <NewRemoveButton accessibilityLabel={`${t('labels.delete')} ${title}`} onPress={onRemove} />
  ) : (
    <AddButton onPress={onOpen}>{t('labels.add')}</AddButton>
  );
  return (
    <StepSection title={title} action={action}>
      {isOpen && children}
    </StepSection>
  );
}
