import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LocationPoint } from '@/farm/fieldMap';
import type { FieldNote } from '@/farm/notes/data';
import { LabelChips } from '@/farm/notes/labels/LabelChips';
import { isMonitoringNote } from '@/farm/notes/logic';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { CloseableChip } from '@/ui/controls/chips';
import { FieldWrapper } from '@/ui/forms/fields/FieldWrapper';
import { Divider } from '@/ui/layout';
import { LocationImageGallery } from '@/ui/photos/LocationImageGallery';
import { LocationImagePreview } from '@/ui/photos/LocationImagePreview';
import { PhotoPager } from '@/ui/photos/PhotoPager';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { Touchable } from '@/ui/touch/Touchable';
import { AIComment } from '../AIComment';
import { CauseChips } from '../CauseChips';

type NoteProps = { note: FieldNote };

/** All that a note says */
export const NoteBody = ({ note }: NoteProps) => (
  <View style={styles.body}>
    {isMonitoringNote(note) ? (
      <MonitoringNoteDetailsComponent note={note} />
    ) : (
      <RegularNoteDetailsComponent note={note} />
    )}
  </View>
);

const RegularNoteDetailsComponent = ({ note }: NoteProps) => (
  <>
    <ImagePreviewCarousel note={note} aiComment={note.aiComment} />
    {!!note.description && <AppText style={styles.text}>{note.description}</AppText>}
    <Causes note={note} />
    <Place note={note} />
    <Labels note={note} />
  </>
);

function MonitoringNoteDetailsComponent({ note }: NoteProps) {
  const { t } = useIntl();
  const hasCauses = !!note.fieldNoteCauses?.length;
  return (
    <>
      <Block label={t('notes.create.monitoringBy')}>
        <CloseableChip active hideCloseButton style={styles.chip}>
          {t(`notes.create.categories.${note.category}`, { defaultValue: '' })}
        </CloseableChip>
      </Block>
      <Divider />
      {hasCauses && (
        <>
          <Causes note={note} />
          <Divider />
        </>
      )}
      <Block label={t('notes.create.amount.label')}>
        <AppText style={styles.text}>{separateNumber(note.amount ?? 0)}</AppText>
      </Block>
      <Divider />
      <Block label={t('notes.create.comment.label')}>
        <AppText style={styles.text}>{note.description || t('notes.noteSummary.noData')}</AppText>
      </Block>
      <ImagePreviewCarousel note={note} />
      <Place note={note} />
      <Labels note={note} />
    </>
  );
}

const Block = ({ label, children }: { label: string; children: ReactNode }) => (
  <FieldWrapper label={label} style={styles.block}>
    {children}
  </FieldWrapper>
);

function Causes({ note: { fieldNoteCauses } }: NoteProps) {
  const { t } = useIntl();
  if (!fieldNoteCauses?.length) return null;
  return (
    <Block label={t('notes.create.cause')}>
      <CauseChips causes={fieldNoteCauses} />
    </Block>
  );
}

const Place = ({ note: { point } }: NoteProps) => point && <LocationPoint point={point} style={styles.map} />;

const Labels = ({ note: { labels } }: NoteProps) => !!labels?.length && <LabelChips names={labels} />;

/** One photo at a time, and over the whole screen after a press. What was found on them hangs under them. */
function ImagePreviewCarousel({ note, aiComment }: NoteProps & { aiComment?: string | null }) {
  const { t } = useIntl();
  const gallery = useModalControls();
  const [pressed, setPressed] = useState(0);
  const { images } = note;
  if (!images?.length) return null;
  return (
    <View>
      <PhotoPager
        photos={images}
        keyExtractor={({ id }) => id}
        renderPhoto={(image, index) => (
          <>
            <LocationImagePreview image={image} onlyTopBorderRadius={!!aiComment} />
            <Touchable
              accessibilityLabel={t('attachments.image.label', { number: index + 1, total: images.length })}
              onPress={() => {
                setPressed(index);
                gallery.open();
              }}
              style={styles.open}
            />
          </>
        )}
      />
      {!!aiComment && <AIComment>{aiComment}</AIComment>}
      <LocationImageGallery
        images={images.map(({ path }) => ({ url: path }))}
        currentImage={pressed}
        isActive={gallery.visible}
        onGalleryClose={gallery.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  open: { position: 'absolute', top: 0, right: 0, bottom: 36, left: 0 }, // above the dots, which take their own presses
  body: { gap: 16, paddingBottom: 24 },
  text: { fontSize: 16, lineHeight: 24 },
  block: { marginVertical: 0, paddingHorizontal: 0 },
  chip: { alignSelf: 'flex-start' },
  map: { aspectRatio: 1.5 },
});
