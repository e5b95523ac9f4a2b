import { useIntl } from '@/i18n';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';

type TreatmentsMenuProps = {
  /** What it is about, for those who can't see that */
  label: string;
  onEdit: () => void;
  onDelete: () => void;
  disabled: boolean;
};

/** What can be done with a product, or with one of its treatments */
export function TreatmentsMenu({ label, onEdit, onDelete, disabled }: TreatmentsMenuProps) {
  const { t } = useIntl();
  const { hideDropdown } = useDropdownControls();
  const run = (action: () => void) => () => {
    hideDropdown(); // first: a phone shows one dialog at a time
    action();
  };
  return (
    <DropdownTrigger
      accessibilityLabel={`${t('labels.more')}: ${label}`}
      disabled={disabled}
      options={[
        { label: t('labels.edit'), pressHandler: run(onEdit), disabled },
        { label: t('labels.delete'), style: 'danger', pressHandler: run(onDelete), disabled },
      ]}
    />
  );
}
