import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { AiAdviceTypeEnum } from '@/core/schema/enums';
import { useSubmitFieldNoteImageToProcess, useSubmitStatisticsForFieldNote } from '@/farm/notes/changes';
import { useAdvice } from '@/farm/notes/data';
import type { Field } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { FooterButtons } from '@/ui/controls/footerButtons';
import { Spinner } from '@/ui/feedback/Spinner';
import { tellMissing } from '@/ui/forms/missing';
import { AIBlackIcon } from '@/ui/icons';
import { BottomSheetModal, SheetScrollView } from '@/ui/overlays/BottomSheetModal';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_LIGHT_GRAY } from '@/ui/theme';
import { NotePhotos, type Photos } from './NotePhotos';

type AdviceProps = {
  photos: Photos;
  /** Whoever knows nothing of the field can't judge its crop. */
  field: Field | undefined;
  getNoteId: () => Promise<string>;
  /** Takes what was found into the note. */
  onTake: (text: string) => void;
  onClose: () => void;
};

/** Has the photos of a note looked at. Each opening begins with the question. */
export const AskAIBottomSheet = ({ isOpen, ...content }: AdviceProps & { isOpen: boolean }) => (
  <BottomSheetModal isOpen={isOpen} onClose={content.onClose} showCloseButton>
    <HealthCheck {...content} />
  </BottomSheetModal>
);

const ADVICE = AiAdviceTypeEnum.CHEALTHCHECK;

type Check = { isSent: boolean; answer?: string };

/** Asks, and tells the answer. Each check forgets the one before. */
function useHealthCheck({ photos, field, getNoteId }: Pick<AdviceProps, 'photos' | 'field' | 'getNoteId'>) {
  const { t } = useIntl();
  const handleError = useApiErrorHandler();
  const submit = useSubmitFieldNoteImageToProcess();
  const report = useSubmitStatisticsForFieldNote();
  const [check, setCheck] = useState<Check>();
  const links = photos.images.flatMap(({ remoteImage }) => remoteImage?.path ?? []);

  const ask = async (fieldId: string) => {
    setCheck({ isSent: false });
    try {
      await submit({ url: links, fieldId, fieldNoteId: await getNoteId(), advice: ADVICE });
      setCheck({ isSent: true });
    } catch (error) {
      setCheck(undefined);
      handleError(error, 'errors.api.message');
    }
  };
  const keep = async (aiResponse: string) => {
    setCheck({ isSent: true, answer: aiResponse });
    if (!field || !aiResponse) return;
    const varieties = field.varieties.map(({ name }) => name);
    const categories = field.varieties.flatMap(({ varietyCategory }) => varietyCategory.localizedName ?? []);
    const context = { fieldId: field.id, fieldNoteId: await getNoteId(), imageLinks: links, varieties, categories };
    await report({ ...context, advice: ADVICE, aiResponse, userLike: false });
  };
  useAdvice(!!check?.isSent && check.answer === undefined, (text) => void keep(text).catch(noop));
  const missing = tellMissing([
    !field && t('notes.meta.field'),
    (links.length === 0 || photos.loading) && t('notes.create.addModal.images'),
  ]);
  return { check, ask: () => field && void ask(field.id), missing };
}

function HealthCheck({ onTake, onClose, ...question }: AdviceProps) {
  const { t } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { check, ask, missing } = useHealthCheck(question);
  const take = () => {
    if (check?.answer) onTake(check.answer);
    onClose();
  };
  return (
    <>
      <SheetScrollView contentContainerStyle={styles.content}>
        <NotePhotos photos={question.photos} removable={false} aspectRatio={1.5} />
        {check ? <AskAIResponse answer={check.answer} /> : <AskAiRequest />}
      </SheetScrollView>
      <View style={[styles.footer, { paddingBottom: bottom }]}>
        {check ? (
          <FooterButtons
            inline
            secondary={{ label: t('notes.create.ai.buttons.dismiss'), onPress: onClose }}
            primary={{
              label: t('notes.create.ai.buttons.addToNote'),
              onPress: take,
              busy: check.answer === undefined,
            }}
            style={styles.buttons}
          />
        ) : (
          <FooterButtons
            inline
            primary={{ label: t('notes.create.ai.buttons.checkButton'), onPress: ask, greyBecause: missing }}
            style={styles.buttons}
          />
        )}
      </View>
    </>
  );
}

function AskAiRequest() {
  const { t } = useIntl();
  return (
    <View style={styles.texts}>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t('notes.create.ai.newTitle')}
      </AppText>
      <AppText style={styles.text}>{t('notes.create.ai.newSubtitle')}</AppText>
      <AppText style={styles.text}>{t('notes.create.ai.newDescription')}</AppText>
      <AppText style={styles.text}>{t('notes.create.ai.descriptionPastHarvests')}</AppText>
      <AppText style={styles.text}>{t('notes.create.ai.descriptionTreatmentJobs')}</AppText>
      <AppText style={styles.text}>{t('notes.create.ai.descriptionFieldNotes')}</AppText>
    </View>
  );
}

function AskAIResponse({ answer }: { answer: string | undefined }) {
  const { t } = useIntl();
  return (
    <View style={styles.texts}>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t(`notes.create.ai.types.${ADVICE}.newResponse`)}
      </AppText>
      <View style={styles.answer}>
        <AIBlackIcon />
        {answer === undefined ? <Spinner size="small" /> : <AppText style={styles.answerText}>{answer}</AppText>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 16, paddingBottom: 24 },
  texts: { gap: 12 },
  title: { fontSize: 20 },
  text: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  answer: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 8, backgroundColor: COLOR_LIGHT_GRAY },
  answerText: { flex: 1, fontSize: 14, lineHeight: 20 },
  footer: { borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
  buttons: { height: 80 },
});
