import { format } from 'date-fns/format';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { AppText } from '../AppText';
import { useKept } from '../forms/keptForms';
import { tellMissing } from '../forms/missing';
import { growingInput, plainInput } from '../forms/plainInput';
import { CheckmarkBigIcon, SendIcon } from '../icons';
import { CenterView } from '../layout';
import { NotificationBadge } from '../feedback/NotificationBadge';
import { Spinner } from '../feedback/Spinner';
import { formatUserName, type Person, UserPic } from './UserPic';
import { getMomentFormat } from '../timeFormat';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_BLACK_8, COLOR_BLACK_87, COLOR_MAIN } from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable } from '../touch/Touchable';
import { useFormGuard } from '../useLeaveGuard';

type ChatCommentProps = ComponentProps<typeof View> & {
  text: string;
  /** A moment from the server. Without it there is no date. */
  createdAt?: string | null;
  author: Person;
  /** Marks this person's own comments. */
  currentUserId?: string;
  /** Draws the line of the thread down to the next comment. */
  linkedToNext?: boolean;
  notViewed?: boolean;
  appendRight?: ReactNode;
};

export function ChatComment({
  text,
  createdAt,
  author,
  currentUserId,
  linkedToNext = true,
  notViewed = false,
  appendRight,
  style,
  ...rest
}: ChatCommentProps) {
  const { t } = useIntl();
  return (
    <View {...rest} style={[styles.comment, style]}>
      <View style={styles.author}>
        <UserPic user={author} size={32} style={styles.picture} />
        {linkedToNext && <View style={styles.thread} />}
      </View>
      <View style={styles.body}>
        <View style={styles.nameLine}>
          <AppText weight="bold" style={[styles.text, styles.name]}>
            {formatUserName(author.firstName, author.lastName, author.email)}
          </AppText>
          {currentUserId === author.id && <AppText style={styles.text}> ({t('labels.you').toLowerCase()})</AppText>}
          {notViewed && <NotificationBadge style={styles.badge} />}
        </View>
        {createdAt && <AppText style={styles.date}>{format(dateFromApiFormat(createdAt), getMomentFormat())}</AppText>}
        <AppText style={[styles.text, styles.words]}>{text}</AppText>
      </View>
      {appendRight}
    </View>
  );
}

type ChatCommentInputAreaProps = ComponentProps<typeof View> & {
  text: string;
  onChangeText: (text: string) => void;
  editable: boolean;
  onSend: () => void;
  /** A comment that is there is being changed. */
  isEdit?: boolean;
  autoFocus?: boolean;
};

/** Where a thread is answered. */
export function ChatCommentInputArea({
  text,
  onChangeText,
  editable,
  onSend,
  isEdit = false,
  autoFocus,
  style,
  ...rest
}: ChatCommentInputAreaProps) {
  const { t } = useIntl();
  useFormGuard(text.trim());
  useKept('frame', true);
  const missing = tellMissing([!text.trim() && t('labels.comment')]);
  const SubmitIcon = isEdit ? CheckmarkBigIcon : SendIcon;
  return (
    <View {...rest} style={[styles.inputRow, style]}>
      <View style={styles.inputArea}>
        <TextInput
          multiline
          value={text}
          onChangeText={onChangeText}
          editable={editable}
          autoFocus={autoFocus}
          placeholder={isEdit ? `${t('labels.edit')}...` : t('labels.reply')}
          placeholderTextColor={COLOR_BLACK_60}
          hitSlop={hitSlop(8, 0, 8, 16)}
          style={[plainInput, growingInput, styles.input]}
        />
      </View>
      <Touchable
        onPress={onSend}
        disabled={!editable}
        greyBecause={missing}
        hitSlop={hitSlop(0, 0, 24, 0)}
        accessibilityLabel={t(isEdit ? 'labels.save' : 'labels.send')}
        style={styles.send}
      >
        <CenterView style={styles.sendIcon}>
          {editable ? <SubmitIcon color={missing ? COLOR_BLACK_12 : COLOR_MAIN} /> : <Spinner size="small" />}
        </CenterView>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  comment: { flexDirection: 'row', paddingBottom: 8 },
  author: { alignItems: 'center', width: 32, marginRight: 12 },
  picture: { marginBottom: 8 },
  thread: { flex: 1, width: 1, backgroundColor: COLOR_BLACK_8 },
  body: { flexShrink: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  text: { fontSize: 14 },
  badge: { width: 6, height: 6, marginLeft: 4 },
  date: { fontSize: 12, color: COLOR_BLACK_60 },
  words: { marginTop: 8, paddingBottom: 8 },
  inputRow: { flexDirection: 'row' },
  inputArea: { flex: 1, justifyContent: 'center', paddingLeft: 16, paddingVertical: 8 },
  input: { fontSize: 16, color: COLOR_BLACK_87, textAlignVertical: 'center' },
  send: { minHeight: 48, justifyContent: 'flex-end' },
  sendIcon: { width: 48, height: 48 },
});
