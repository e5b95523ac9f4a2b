import { useIntl } from '@/i18n';
import type { Field } from '../fields/types';
import { MapButton, MapButtons } from './MapButtons';
import { useFieldWords } from './useFieldWords';

type FieldButtonsProps = {
  fields: readonly Field[];
  onPress: (field: Field) => void;
  isDisabled: (field: Field) => boolean;
  /** Why it is */
  getGreyReason?: (field: Field) => string | undefined;
  /** Where fields are chosen on the map */
  isSelected?: (field: Field) => boolean;
  getWarning?: (field: Field) => string | null | undefined;
  /** There is no map to press them on. */
  isPinned?: boolean;
};

export function FieldButtons({ fields, onPress, isPinned, ...rest }: FieldButtonsProps) {
  const { t } = useIntl();
  return (
    <MapButtons title={t('fields.tabName')} isPinned={isPinned}>
      {(close) => {
        const choose = (field: Field) => {
          if (!rest.isSelected) close(); // where fields are chosen, the next one may follow
          onPress(field);
        };
        return fields.map((field) => <FieldButton key={field.id} field={field} onPress={choose} {...rest} />);
      }}
    </MapButtons>
  );
}

type FieldButtonProps = Omit<FieldButtonsProps, 'fields'> & { field: Field };

function FieldButton({ field, onPress, isDisabled, getGreyReason, isSelected, getWarning }: FieldButtonProps) {
  const { name, crops, hazards } = useFieldWords()(field);
  return (
    <MapButton
      isSelected={isSelected?.(field)}
      disabled={isDisabled(field)}
      greyBecause={getGreyReason?.(field)}
      onPress={() => onPress(field)}
    >
      {[name, crops, getWarning?.(field), hazards].filter(Boolean).join(', ')}
    </MapButton>
  );
}
