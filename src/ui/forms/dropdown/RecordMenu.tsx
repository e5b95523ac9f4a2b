import { useIntl } from '@/i18n';
import { COLOR_BLACK_87 } from '../../theme';
import { DropdownTrigger, type DropdownTriggerProps } from './DropdownTrigger';
import type { MenuOption } from './state';

type RecordMenuProps = Omit<DropdownTriggerProps, 'options'> & {
  /** Which one of a list it is, for those who can't see that */
  record?: string;
  /** Whoever may not do one of the two has no row for it. */
  onEdit?: () => void;
  onDelete?: () => void;
  /** In place of "Edit" and "Delete" */
  editLabel?: string;
  deleteLabel?: string;
};

const ICON_COLORS: DropdownTriggerProps['iconColors'] = [COLOR_BLACK_87, COLOR_BLACK_87];

/** What can be done with a record; nothing for those who may only look at it */
export function RecordMenu({ record, onEdit, onDelete, editLabel, deleteLabel, ...rest }: RecordMenuProps) {
  const { t } = useIntl();
  const options: MenuOption[] = [];
  if (onEdit) options.push({ label: editLabel ?? t('labels.edit'), onChoose: onEdit });
  if (onEdit && onDelete) options.push({ divider: true });
  if (onDelete) options.push({ label: deleteLabel ?? t('labels.delete'), style: 'danger', onChoose: onDelete });
  return (
    options.length > 0 && (
      <DropdownTrigger
        iconColors={ICON_COLORS}
        accessibilityLabel={[t('labels.more'), record].filter(Boolean).join(': ')}
        {...rest}
        options={options}
      />
    )
  );
}
