import { type ReactNode, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { LabelChips } from '@/farm/notes/labels/LabelChips';
import { useIntl } from '@/i18n';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { growingInput, plainInput } from '@/ui/forms/plainInput';
import { COLOR_BLACK_60, COLOR_BLACK_87 } from '@/ui/theme';
import { AIComment } from '../AIComment';
import { CauseChips } from '../CauseChips';
import { findMissing, type NoteDraft } from './logic';
import { NotePhotos, type Photos } from './NotePhotos';

type RegularNoteFormProps = {
  draft: NoteDraft;
  change: (changes: Partial<NoteDraft>) => void;
  photos: Photos;
  /** The place on the map, if there is one */
  place: ReactNode;
  autoFocus: boolean;
  /** Is given how far down the text stands. */
  onFocus: (y: number) => void;
};

/** What was seen: words, photos and whatever they are about. All but the words come through the menu. */
export function RegularNoteForm({ draft, change, photos, place, autoFocus, onFocus }: RegularNoteFormProps) {
  const { t } = useIntl();
  const { text, labels, causes, aiComment } = draft;
  const y = useRef(0);
  return (
    <View style={styles.form}>
      {photos.images.length > 0 && (
        <View>
          <NotePhotos photos={photos} hasAIComment={!!aiComment} />
          {!!aiComment && <AIComment>{aiComment}</AIComment>}
        </View>
      )}
      <MarkedArea
        name={t('notes.create.comment.label')}
        isMissing={findMissing(draft, false).text}
        frame="tight"
        onLayout={({ nativeEvent }) => void (y.current = nativeEvent.layout.y)}
        style={styles.paper}
      >
        <TextInput
          multiline
          scrollEnabled={false}
          autoFocus={autoFocus}
          value={text}
          onChangeText={(typed) => change({ text: typed })}
          onFocus={() => onFocus(y.current)}
          placeholder={t('notes.create.placeholder')}
          placeholderTextColor={COLOR_BLACK_60}
          style={[plainInput, growingInput, styles.text]}
        />
      </MarkedArea>
      {place}
      {labels.length > 0 && <LabelChips names={labels} />}
      {causes.length > 0 && <CauseChips causes={causes} onChange={(left) => change({ causes: left })} />}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  paper: { padding: 12, borderWidth: 1, borderColor: 'transparent' }, // its text stays in place when the mark goes
  text: { minHeight: 96, fontSize: 16, lineHeight: 24, textAlignVertical: 'top', color: COLOR_BLACK_87 },
});
