import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { extractErrorTranslation } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { CausePickerByFullItem } from '@/farm/causes/CausePickerByFullItem';
import { GeolocationPickerModal, LocationPoint } from '@/farm/fieldMap';
import { isMonitoringNote } from '@/farm/notes/logic';
import { useIntl } from '@/i18n';
import { coordsToPoint, getFieldCenter } from '@/lib/geometry';
import { showAlert } from '@/platform/alert';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { Tabs } from '@/ui/controls/Tabs';
import { useKeptState } from '@/ui/forms/keptForms';
import { FormScreen } from '@/ui/FormScreen';
import { AIBlackIcon, CauseBlackIcon, GalleryIcon, LabelBlackIcon, PinBlackIcon } from '@/ui/icons';
import { COLUMN } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { type AddItem, AddItemsModal } from './AddItemsModal';
import { AskAIBottomSheet } from './AskAIBottomSheet';
import { MonitoringNoteForm } from './MonitoringNoteForm';
import { NoteButtons } from './NoteButtons';
import { RegularNoteForm } from './RegularNoteForm';
import { useAdviceSheet } from './useAdviceSheet';
import { useDevicePoint } from './useDevicePoint';
import { useNoteEditor } from './useNoteEditor';

/** How long the keyboard takes to open */
const KEYBOARD_MS = 200;

/** Writes down what was seen in a field, or changes what somebody has written */
export function CreateNoteAIScreen({ navigation, route: { params } }: ScreenProps<'CreateNoteAI'>) {
  const { t } = useIntl();
  const { field, note, onDone, preselectedPoint, preselectedCauses, preselectedCategory } = params;
  const isPreset = !!(note ?? preselectedPoint ?? preselectedCauses ?? preselectedCategory);
  const isOneAlready = isMonitoringNote(note ?? { category: preselectedCategory });
  const [isMonitoring, setMonitoring] = useKeptState('isMonitoring', isOneAlready);

  const {
    draft,
    change,
    photos,
    getNoteId,
    save: saveNote,
  } = useNoteEditor(params, isMonitoring, (error) => {
    const { text, amount, point, labels, causes } = draft;
    const isEmpty = !text && !amount && !point && !labels.length && !causes.length && !photos.images.length;
    const { title, message } = extractErrorTranslation(error, 'errors.createFieldNote.message');
    // Whoever has begun to write by then goes on: his note is made when it is saved.
    showAlert(t(title), t(message), [{ text: t('labels.ok'), onPress: () => isEmpty && navigation.goBack() }]);
  });
  const { save, saving } = useSave();
  const submit = () =>
    void save(
      saveNote!,
      note ? 'errors.updateFieldNote.message' : 'errors.publishFieldNote.message',
      onDone ?? (() => navigation.goBack()),
    );

  const devicePoint = useDevicePoint(field);
  const fieldCenter = field && coordsToPoint(getFieldCenter(field));
  const [map, causes, menu] = [useModalControls(), useModalControls(), useModalControls()];
  const advice = useAdviceSheet(photos);

  const pickLabels = () =>
    navigation.navigate('PickLabels', {
      selected: draft.labels,
      extra: note?.labels,
      onChange: (labels) => change({ labels }),
    });
  const forBoth: AddItem[] = [
    { title: 'notes.create.addModal.images', Icon: GalleryIcon, onPress: photos.pickImages },
    { title: 'notes.create.addModal.location', Icon: PinBlackIcon, onPress: map.open },
  ];
  const items: AddItem[] = isMonitoring
    ? forBoth
    : [
        ...(draft.aiComment
          ? []
          : [{ title: 'notes.create.ai.buttons.askAINew' as const, Icon: AIBlackIcon, onPress: advice.ask }]),
        ...forBoth,
        { title: 'notes.create.addModal.labels', Icon: LabelBlackIcon, onPress: pickLabels },
        { title: 'notes.create.addModal.causes', Icon: CauseBlackIcon, onPress: causes.open },
      ];

  const scroller = useRef<ScrollView>(null);
  const place = draft.point && (
    <LocationPoint
      point={draft.point}
      onPress={map.open}
      removable={!preselectedPoint}
      onRemove={() => change({ point: null })}
      style={styles.map}
    />
  );
  return (
    <FormScreen
      title={t(isPreset ? 'notes.editTitle' : 'notes.create.title')}
      subtitle={field?.name}
      renderFoot={(isHeld, sayWhy) => (
        <FooterBar>
          <FooterBarButton secondary disabled={saving} onPress={() => navigation.goBack()}>
            {t('labels.close')}
          </FooterBarButton>
          <FooterBarButton
            busy={saving}
            disabled={!saving && (!saveNote || isHeld)}
            onGreyPress={sayWhy}
            onPress={submit}
          >
            {t('labels.save')}
          </FooterBarButton>
        </FooterBar>
      )}
      hasOwnScroll
    >
      <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={[COLUMN, styles.content]}>
        <Tabs
          fullWidth
          fontSize={16}
          items={[t('notes.create.tabs.regular'), t('notes.create.tabs.monitoring')]}
          activeTab={Number(isMonitoring)}
          onTabPress={(index) => setMonitoring(index === 1)}
          greyBecause={isPreset ? t('notes.create.typeStays') : undefined}
        />
        {isMonitoring ? (
          <MonitoringNoteForm
            draft={draft}
            change={change}
            photos={photos}
            place={place}
            isNew={!isPreset}
            hasFixedCauses={!!preselectedCauses?.length}
            openCauses={causes.open}
            openPlace={map.open}
          />
        ) : (
          <RegularNoteForm
            draft={draft}
            change={change}
            photos={photos}
            place={place}
            autoFocus={!note}
            onFocus={(y) => setTimeout(() => scroller.current?.scrollTo({ y: y - 100 }), KEYBOARD_MS)}
          />
        )}
      </ScrollView>
      <NoteButtons
        hasInputsBelow={isMonitoring}
        onAskForAdvice={isMonitoring || draft.aiComment ? undefined : advice.ask}
        onAdd={menu.open}
      />

      <AddItemsModal isOpen={menu.visible} onClose={menu.close} items={items} />
      <AskAIBottomSheet
        isOpen={advice.visible}
        onClose={advice.close}
        photos={photos}
        field={field}
        getNoteId={getNoteId}
        onTake={(aiComment) => change({ aiComment })}
      />
      <GeolocationPickerModal
        visible={map.visible}
        onRequestClose={map.close}
        point={draft.point ?? devicePoint ?? fieldCenter}
        onChange={(point) => change({ point })}
      />
      <CausePickerByFullItem
        optionsVisible={causes.visible}
        hideOptions={causes.close}
        value={draft.causes[0]}
        onChange={(cause) => change({ causes: [cause] })}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 16, paddingBottom: 96 },
  map: { aspectRatio: 1.5 },
});
