import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafetyChecklistItemTypeEnum } from '@/core/schema/enums';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { tellMissing } from '@/ui/forms/missing';
import { ModalButton, ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { Touchable } from '@/ui/touch/Touchable';
import { useIsCramped, useIsLow } from '@/ui/windowSize';
import { GlassesIcon, GlovesIcon, MaskIcon } from './pictograms';

/** What he wears, and what he has read */
type Ticks = { protection: boolean; labels: boolean };

const ENTRIES: { id: SafetyChecklistItemTypeEnum; tick: keyof Ticks; text: TextKey }[] = [
  {
    id: SafetyChecklistItemTypeEnum.PersonalProtectionEquipmentUsed,
    tick: 'protection',
    text: 'jobs.jobSummary.safetyChecklist.personalProtectionEquipmentUsed',
  },
  {
    id: SafetyChecklistItemTypeEnum.ProductLabelsRead,
    tick: 'labels',
    text: 'jobs.jobSummary.safetyChecklist.productLabelsRead',
  },
];

const getCheckboxesInitialState = (): Ticks => ({ protection: false, labels: false });

function useSafetyChecklistCheckboxes() {
  const { t } = useIntl();
  const [state, setState] = useState(getCheckboxesInitialState);
  const checkboxes = ENTRIES.map(({ id, tick, text }) => ({
    id,
    text: t(text),
    checked: state[tick],
    onToggle: () => setState((held) => ({ ...held, [tick]: !held[tick] })),
  }));
  return { checkboxes, state, resetState: () => setState(getCheckboxesInitialState()) };
}

type SafetyChecklistModalProps = { visible: boolean; close: () => void; startJob: () => void };

/** Asked before somebody goes out to spray. */
export function SafetyChecklistModal({ visible, close, startJob }: SafetyChecklistModalProps) {
  const { t } = useIntl();
  const { checkboxes, resetState } = useSafetyChecklistCheckboxes();
  const isCramped = useIsCramped();
  const isLow = useIsLow() && !isCramped; // both questions have to be in sight
  const cancel = () => {
    resetState();
    close();
  };
  const start = () => {
    close();
    startJob();
  };
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={cancel}
      title={t('jobs.jobSummary.safetyChecklist.title')}
      headerStyle={isLow ? styles.lowHeader : undefined}
      bodyStyle={[styles.body, isLow && styles.lowBody]}
      dialogMaxWidth={isLow ? 560 : undefined}
      footer={
        <ModalButtons>
          <ModalCloseButton onPress={cancel} />
          <ModalButton
            onPress={start}
            greyBecause={tellMissing(checkboxes.map(({ checked, text }) => !checked && text))}
          >
            {t('jobs.jobSummary.buttons.startJob')}
          </ModalButton>
        </ModalButtons>
      }
    >
      <View style={[styles.intro, isLow && styles.lowIntro]}>
        {!isCramped && (
          <View style={styles.signs}>
            <MaskIcon />
            <GlovesIcon />
            <GlassesIcon />
          </View>
        )}
        <AppText style={[styles.text, isLow && styles.beside]}>
          {t('jobs.jobSummary.safetyChecklist.personalProtectionEquipmentModal.body')}
        </AppText>
      </View>
      <View>
        {checkboxes.map(({ id, text, checked, onToggle }) => (
          <BaseChecklistItem key={id} checked={checked} onPress={onToggle}>
            {text}
          </BaseChecklistItem>
        ))}
      </View>
    </OverlayModal>
  );
}

type ChecklistItemProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  checked?: boolean;
  children: ReactNode;
};

const BaseChecklistItem = ({ checked = false, disabled, style, children, ...rest }: ChecklistItemProps) => (
  <Touchable
    accessibilityRole="checkbox"
    aria-checked={checked}
    disabled={disabled}
    {...rest}
    style={[styles.item, disabled && styles.disabled, style]}
  >
    <Checkbox checked={checked} />
    <AppText style={[styles.text, styles.itemText]}>{children}</AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  lowHeader: { paddingVertical: 8 },
  body: { gap: 16, padding: 24 },
  lowBody: { gap: 4, paddingVertical: 8 },
  intro: { gap: 16 },
  lowIntro: { flexDirection: 'row', alignItems: 'center' },
  beside: { flex: 1 },
  signs: { flexDirection: 'row', gap: 16 },
  text: { fontSize: 16, lineHeight: 22 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  itemText: { flex: 1 },
  disabled: { opacity: 0.75 },
});
