import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { getWorkerName, toPerson, type Worker } from '@/farm/teams/people';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { UserPic } from '@/ui/people/UserPic';
import { useIsCramped } from '@/ui/windowSize';
import { COLOR_BLACK_60, COLOR_GREEN, COLOR_RED, COLOR_WHITE } from '@/ui/theme';

type TeamMemberItemProps = {
  worker: Worker;
  /** His dot is red as long as he has hours without an end. */
  isClockedIn: boolean;
  menu?: ReactNode;
};

/** The lead of a team, or one of its crew */
export function TeamMemberItem({ worker, isClockedIn, menu }: TeamMemberItemProps) {
  const { t } = useIntl();
  const isCramped = useIsCramped();
  const isMember = worker.__typename === TYPENAME_TEAM_MEMBER;
  const note = isMember ? worker.customId : t('teamSettings.form.teamLead.title');
  return (
    <View style={[styles.row, isCramped && styles.cramped]}>
      <View>
        <UserPic size={40} user={toPerson(worker)} />
        <View style={[styles.dot, isClockedIn && styles.clockedIn]} />
      </View>
      <View style={styles.texts}>
        <AppText weight="bold" numberOfLines={2} adjustsFontSizeToFit style={styles.name}>
          {getWorkerName(worker)}
        </AppText>
        {!!note && <AppText style={styles.note}>{note}</AppText>}
      </View>
      {menu}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingVertical: 8,
    backgroundColor: COLOR_WHITE,
  },
  cramped: { gap: 8 },
  dot: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: COLOR_WHITE,
    backgroundColor: COLOR_GREEN,
  },
  clockedIn: { backgroundColor: COLOR_RED },
  texts: { flex: 1 },
  name: { fontSize: 16 },
  note: { fontSize: 14, color: COLOR_BLACK_60 },
});
