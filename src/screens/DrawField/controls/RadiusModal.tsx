import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { getRadiusToShow, useCircleFieldStore } from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { inputToNumber, roundTo } from '@/lib/numbers';
import { feetToMeters } from '@/lib/units';
import { AppText } from '@/ui/AppText';
import { ModalButton } from '@/ui/buttons';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { OverlayModal } from '@/ui/OverlayModal';
import { useRadiusUnit } from '../useRadiusText';

type RadiusModalProps = { visible: boolean; close: () => void };

/** Types a radius in place of measuring it on the map. */
export function RadiusModal({ visible, close }: RadiusModalProps) {
  const { t } = useIntl();
  const unit = useRadiusUnit();
  const { isImperialUnitSystem } = useLocation();
  const { radius, isCircleDrawingCompleted, setRadius, setIsCircleDrawingCompleted, recordHistory } =
    useCircleFieldStore();
  const shownRadius = String(getRadiusToShow(radius, isImperialUnitSystem));
  const [text, setText] = useState(shownRadius);
  useEffect(() => {
    if (visible) setText(shownRadius);
  }, [visible, shownRadius]);

  const readRadius = () => {
    if (text === shownRadius) return radius; // feet are shown rounded: read again, they would be another radius
    const typed = inputToNumber(text);
    return isImperialUnitSystem ? roundTo(feetToMeters(typed), 2) : typed;
  };
  const save = () => {
    close();
    const newRadius = readRadius();
    setIsCircleDrawingCompleted(true);
    if (newRadius === radius && isCircleDrawingCompleted) return;
    setRadius(newRadius);
    recordHistory();
  };
  return (
    <OverlayModal visible={visible} onRequestClose={close} keyboardAware bodyStyle={styles.body}>
      <AppText weight="bold" style={styles.title}>
        {t('fields.register.draw.setRadius')}
      </AppText>
      <InputOutlined
        autoFocus
        selectTextOnFocus
        keyboardType="numeric"
        label={`${t('labels.radius')} (${unit})`}
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => text !== '' && save()}
      />
      <View style={styles.buttons}>
        <ModalButton onPress={close}>{t('labels.cancel')}</ModalButton>
        <ModalButton disabled={text === ''} onPress={save}>
          {t('labels.save')}
        </ModalButton>
      </View>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { padding: 24, paddingBottom: 12 },
  title: { marginBottom: 20, fontSize: 18 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
});
