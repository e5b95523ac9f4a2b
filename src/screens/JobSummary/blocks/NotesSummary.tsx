import { Pressable, StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { CommentMenu } from '@/farm/jobs/comments/CommentMenu';
import type { Job } from '@/farm/jobs/data';
import { useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import { useUnseenJobNotes } from '@/notifications';
import { AppText } from '@/ui/AppText';
import { useAppNavigation } from '@/ui/navigation';
import { ChatComment } from '@/ui/people/comments';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { COLOR_MAIN } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

const SHOWN = 2;

/** The latest that people have said about a job, and the way to all of it */
export function NotesSummary({ job, ...rest }: SummaryProps & { job: Job }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const unseenIds = useUnseenJobNotes(useLocation().id);
  const notes = job.notes ?? emptyArr;
  const latest = notes.slice(-SHOWN);
  const openThread = () => navigation.navigate('JobNotes', { job });
  return (
    <SummaryWrapper
      label={t('jobs.comments')}
      onEdit={() => navigation.navigate('JobNotes', { job, autoFocus: true })}
      {...rest}
    >
      {notes.length === 0 && <SummaryText>—</SummaryText>}
      {notes.length > SHOWN && (
        <Touchable onPress={openThread} hitSlop={hitSlop(8)} style={styles.link}>
          <AppText weight="bold" style={styles.linkText}>
            {t('jobs.jobSummary.viewPreviousMessages')}
          </AppText>
        </Touchable>
      )}
      {/* No button for screen readers: they would not find the menus in it. */}
      <Pressable
        accessible={false}
        focusable={false}
        onPress={openThread}
        style={({ pressed }) => pressed && styles.pressed}
      >
        {latest.map((note, index) => (
          <ChatComment
            key={note.id}
            author={note.account ?? { id: '' }}
            text={note.note ?? ''}
            createdAt={note.createdAt}
            linkedToNext={index < latest.length - 1}
            notViewed={unseenIds.includes(note.id)}
            appendRight={
              <CommentMenu
                jobId={job.id}
                note={note}
                onEdit={() => navigation.navigate('JobNotes', { job, autoFocus: true, editedNote: note })}
              />
            }
          />
        ))}
      </Pressable>
    </SummaryWrapper>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginBottom: 12 },
  linkText: { fontSize: 16, lineHeight: 22, color: COLOR_MAIN },
  pressed: { opacity: 0.6 },
});
