import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NOTES_MONITORING_CATEGORIES } from '@/farm/notes/logic';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AddButton } from '@/ui/controls/buttons';
import { TouchableChip } from '@/ui/controls/chips';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { NumberField } from '@/ui/forms/record/NumberField';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { CauseChips } from '../CauseChips';
import { findMissing, type NoteDraft } from './logic';
import { NotePhotos, type Photos } from './NotePhotos';

type MonitoringNoteFormProps = {
  draft: NoteDraft;
  change: (changes: Partial<NoteDraft>) => void;
  photos: Photos;
  /** The place on the map, if there is one */
  place: ReactNode;
  isNew: boolean;
  /** A further count of the same */
  hasFixedCauses: boolean;
  openCauses: () => void;
  openPlace: () => void;
};

/** How many there were of something, at one place */
export function MonitoringNoteForm({
  draft,
  change,
  photos,
  place,
  isNew,
  hasFixedCauses,
  openCauses,
  openPlace,
}: MonitoringNoteFormProps) {
  const { t } = useIntl();
  const missing = findMissing(draft, true);
  return (
    <View style={styles.form}>
      {isNew && <AppText style={styles.instructions}>{t('notes.create.instructions')}</AppText>}
      <SectionTitle title="notes.create.monitoringBy" />
      <View style={styles.chips}>
        {NOTES_MONITORING_CATEGORIES.map((category) => (
          <TouchableChip key={category} active={category === draft.category} onPress={() => change({ category })}>
            {t(`notes.create.categories.${category}`, { defaultValue: '' })}
          </TouchableChip>
        ))}
      </View>
      <SectionTitle line title="notes.create.cause" />
      <MarkedArea name={t('notes.create.cause')} isMissing={missing.causes} style={styles.causes}>
        <CauseChips causes={draft.causes} onChange={hasFixedCauses ? undefined : (causes) => change({ causes })} />
        {!hasFixedCauses && <AddButton onPress={openCauses}>{t('notes.buttons.cause')}</AddButton>}
      </MarkedArea>
      <SectionTitle line title="notes.create.amount.label" />
      <NumberField
        dense
        accessibilityLabel={t('notes.create.amount.label')}
        placeholder={t('notes.create.amount.placeholder')}
        value={draft.amount}
        warning={missing.amount}
        onChangeText={(amount) => change({ amount })}
      />
      <SectionTitle line title="notes.create.comment.label" />
      <InputOutlined
        dense
        multiline
        accessibilityLabel={t('notes.create.comment.label')}
        placeholder={t('notes.create.comment.placeholder')}
        value={draft.text}
        onChangeText={(text) => change({ text })}
      />
      {photos.images.length > 0 && <NotePhotos photos={photos} />}
      {place ?? (
        <MarkedArea name={t('notes.create.addModal.location')} isMissing={missing.point}>
          <AddButton onPress={openPlace}>{t('notes.create.addModal.location')}</AddButton>
        </MarkedArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingTop: 16 },
  instructions: { marginBottom: 24, fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  // Chips bring a gap above them.
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: -8, marginBottom: 24 },
  causes: { gap: 8, marginTop: -8, marginBottom: 24 },
});
