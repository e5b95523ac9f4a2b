import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { getRadiusToShow, useCircleFieldStore } from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { inputToNumber, roundTo } from '@/lib/numbers';
import { feetToMeters } from '@/lib/units';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { ModalButton, ModalButtons } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { useRadiusUnit } from '../useRadiusText';

type RadiusModalProps = { visible: boolean; close: () => void };

/** Types a radius in place of measuring it on the map. */
export function RadiusModal({ visible, close }: RadiusModalProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const radius = useCircleFieldStore((circle) => getRadiusToShow(circle.radius, isImperialUnitSystem));
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={close}
      keyboardAware
      title={t('fields.register.draw.setRadius')}
      bodyStyle={null}
    >
      <RadiusForm key={radius} shownRadius={String(radius)} close={close} />
    </OverlayModal>
  );
}

function RadiusForm({ shownRadius, close }: { shownRadius: string; close: () => void }) {
  const { t } = useIntl();
  const unit = useRadiusUnit();
  const { isImperialUnitSystem } = useLocation();
  const [text, setText] = useState(shownRadius);

  const canSave = inputToNumber(text) > 0;

  const save = () => {
    const { radius, isCircleDrawingCompleted, ...circle } = useCircleFieldStore.getState();
    const readRadius = () => {
      if (text === shownRadius) return radius; // shown rounded: read again, it would be another one
      const typed = inputToNumber(text);
      return isImperialUnitSystem ? roundTo(feetToMeters(typed), 2) : typed;
    };
    const newRadius = readRadius();
    close();
    if (newRadius === radius && isCircleDrawingCompleted) return;
    circle.setIsCircleDrawingCompleted(true);
    circle.setRadius(newRadius);
    circle.recordHistory();
  };
  return (
    <MarkedForm>
      {(missing) => (
        <>
          <InputOutlined
            autoFocus
            selectTextOnFocus
            number="decimal"
            label={`${t('labels.radius')} (${unit})`}
            value={text}
            warning={!canSave}
            onChangeText={setText}
            onSubmitEditing={() => canSave && save()}
            containerStyle={styles.input}
          />
          <ModalButtons>
            <ModalButton secondary onPress={close}>
              {t('labels.cancel')}
            </ModalButton>
            <ModalButton greyBecause={missing} onPress={save}>
              {t('labels.save')}
            </ModalButton>
          </ModalButtons>
        </>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  input: { margin: 24 },
});
