import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationType } from '@/core/currentFarm';
import { LocationTypeEnum, type FieldTypeEnum } from '@/core/schema/enums';
import { OptionalDetailInputs } from '@/farm/fieldForm';
import {
  getAvailableOptionalDetailsList,
  optionalDetailInputs,
  type OptionalDetails as OptionalDetailValues,
} from '@/farm/fields';
import { useIntl } from '@/i18n';
import { ExpandButton } from '@/ui/controls/buttons';
import { MarkedInputsContext, useMarkedInputs } from '@/ui/forms/inputs/markedInputs';

type OptionalDetailsProps = {
  fieldType: FieldTypeEnum;
  optionalDetailsValues: OptionalDetailValues;
  setOptionalDetailsValues: (changes: Partial<OptionalDetailValues>) => void;
  /** Scrolls the form, whose direct child this section is. */
  scrollTo: (y: number) => void;
  disabledRegistrationNumber: boolean;
};

const GAP_ABOVE = 21;

/** What else there is to tell about a field, folded away until asked for or until something in it is to be corrected */
export function OptionalDetails({
  fieldType,
  optionalDetailsValues,
  setOptionalDetailsValues,
  scrollTo,
  disabledRegistrationNumber,
}: OptionalDetailsProps) {
  const { t } = useIntl();
  const [expanded, setExpanded] = useState(false);
  const { marks, mark } = useMarkedInputs();
  if (marks.length > 0 && !expanded) setExpanded(true);
  const top = useRef<number>(undefined);
  const available = getAvailableOptionalDetailsList(fieldType, useLocationType() === LocationTypeEnum.SIEX);

  const toggle = () => {
    setExpanded(!expanded);
    const y = top.current;
    if (!expanded && y !== undefined) requestAnimationFrame(() => scrollTo(y - GAP_ABOVE));
  };
  const title = t('fields.meta.optionalDetails');
  return (
    <View onLayout={({ nativeEvent }) => (top.current = nativeEvent.layout.y)} style={styles.section}>
      <ExpandButton expanded={expanded} expandText={title} collapseText={title} onPress={toggle} />
      <MarkedInputsContext value={mark}>
        <View style={!expanded && styles.hidden}>
          {optionalDetailInputs
            .filter((key) => available.has(key))
            .map((key) => {
              const Input = OptionalDetailInputs[key];
              return (
                <Input
                  key={key}
                  value={optionalDetailsValues[key]}
                  onChange={(value) => setOptionalDetailsValues({ [key]: value })}
                  disabled={key === 'registrationNumber' && disabledRegistrationNumber}
                />
              );
            })}
        </View>
      </MarkedInputsContext>
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 24, alignItems: 'stretch' }, hidden: { display: 'none' } });
