import { StyleSheet, View } from 'react-native';
import { useCircleFieldStore } from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { InputContainer } from '@/ui/forms/inputs/InputContainer';
import { COLOR_BLACK_16, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { useNextStep } from '../useNextStep';
import { useRadiusText } from '../useRadiusText';
import { EditControls } from './EditControls';
import { RadiusModal } from './RadiusModal';

export function RadiusControl() {
  const { t } = useIntl();
  const hasCenter = useCircleFieldStore((circle) => circle.center !== null);
  const isOpen = useCircleFieldStore((circle) => circle.radius !== 0 && !circle.isCircleDrawingCompleted);
  const hasHistory = useCircleFieldStore((circle) => circle.history.length > 0);
  const { onUndo, onConfirm } = useCircleFieldStore.getState();
  const { visible, open, close } = useModalControls();
  const nextStep = useNextStep();
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <AppText style={[styles.text, styles.label]}>{t('labels.radius')}</AppText>
        <Touchable
          greyBecause={hasCenter ? undefined : nextStep}
          onPress={open}
          accessibilityLabel={t('fields.register.draw.setRadius')}
        >
          <InputContainer dense disabled={!hasCenter} style={styles.frame}>
            <RadiusText />
          </InputContainer>
        </Touchable>
      </View>
      <EditControls canUndo={hasHistory} onUndo={onUndo} canApprove={hasCenter && isOpen} onApprove={onConfirm} />
      <RadiusModal visible={visible} close={close} />
    </View>
  );
}

/** While a circle is open, this is all that follows the map. */
const RadiusText = () => <AppText style={styles.text}>{useRadiusText()}</AppText>;

const styles = StyleSheet.create({
  bar: { backgroundColor: COLOR_WHITE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_16,
  },
  text: { fontSize: 18 },
  label: { flex: 1 },
  frame: { minWidth: 80, justifyContent: 'flex-end' },
});
