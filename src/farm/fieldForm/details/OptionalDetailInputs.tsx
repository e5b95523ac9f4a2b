import type { ComponentType } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useIntl, type TextKey } from '@/i18n';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { InputOutlined, type InputOutlinedProps } from '@/ui/forms/inputs/InputOutlined';
import { InfoIcon } from '@/ui/icons';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { useModalControls } from '@/ui/overlays/useModalControls';
import type { OptionalDetailKey } from '../../fields/editing/optionalDetails';
import { getAverageDistanceUnits } from '../../fields/editing/units';
import { useProductionMethodList } from '../../fields/editing/useOptionalDetails';
import { LeafWallAreaModal } from './LeafWallAreaModal';

type OptionalDetailInputProps = {
  value?: string | null;
  /** An empty text clears the detail. */
  onChange: (value: string) => void;
  disabled?: boolean;
};
type LabelledProps = OptionalDetailInputProps & { labelKey: TextKey };

type TextInputProps = LabelledProps & Omit<InputOutlinedProps, 'label' | 'value' | 'onChange'>;

function TextInput({ labelKey, value, onChange, ...rest }: TextInputProps) {
  const { t } = useIntl();
  return <InputOutlined {...rest} label={t(labelKey)} value={value ?? ''} onChangeText={onChange} />;
}

/** Centimetres, or inches on farms that use them */
function DistanceInput(props: LabelledProps) {
  const { t } = useIntl();
  const unit = t(`units.${getAverageDistanceUnits(useLocation().isImperialUnitSystem)}Full`);
  return <TextInput {...props} hint={t('fields.meta.unitHint', { unit })} number="decimal" />;
}

function ProductionMethodPicker({ value, onChange, disabled }: OptionalDetailInputProps) {
  const { t } = useIntl();
  return (
    <AppPicker
      label={t('fields.meta.productionMethod')}
      data={useProductionMethodList()}
      value={value}
      onChange={(id) => onChange(id === value ? '' : id)}
      disabled={disabled}
      keyboardAware
    />
  );
}

/** Follows from canopy height, row distance and the size of the field. */
function LeafWallArea({ value, onChange }: OptionalDetailInputProps) {
  const { t } = useIntl();
  const explanation = useModalControls();
  return (
    <>
      <TextInput
        labelKey="fields.meta.leafWallArea"
        hint={t('fields.meta.leafWallAreaHint')}
        value={value}
        onChange={onChange}
        disabled
        append={
          <Touchable accessibilityLabel={t('labels.moreInfo')} hitSlop={hitSlop(12)} onPress={explanation.open}>
            <InfoIcon color={COLOR_BLACK_60} />
          </Touchable>
        }
      />
      <LeafWallAreaModal visible={explanation.visible} closeLeafWallAreaModal={explanation.close} />
    </>
  );
}

/** The input of each optional detail */
export const OptionalDetailInputs: Record<OptionalDetailKey, ComponentType<OptionalDetailInputProps>> = {
  registrationNumber: (props) => <TextInput {...props} labelKey="fields.meta.fieldId" />,
  plantHeight: (props) => <DistanceInput {...props} labelKey="fields.meta.canopyHeight" />,
  rowDistance: (props) => <DistanceInput {...props} labelKey="fields.meta.rowDistance" />,
  leafWallArea: LeafWallArea,
  numberOfPlants: (props) => <TextInput {...props} labelKey="fields.meta.totalPlants" number="whole" />,
  plantDistance: (props) => <DistanceInput {...props} labelKey="fields.meta.plantDistance" />,
  rootstock: (props) => <TextInput {...props} labelKey="fields.meta.rootstock" />,
  productionMethod: ProductionMethodPicker,
  plantSupplier: (props) => <TextInput {...props} labelKey="fields.meta.plantSupplier" />,
  comment: (props) => (
    <TextInput {...props} labelKey="labels.comment" multiline maxLength={255} style={{ minHeight: 90 }} />
  ),
};
