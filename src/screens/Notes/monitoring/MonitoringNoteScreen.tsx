import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { format } from 'date-fns/format';
import { getNoteLine } from '@/farm/noteItems/cardTexts';
import type { FieldNote } from '@/farm/notes/data';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { Tabs } from '@/ui/controls/Tabs';
import { CenterView, Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { useLeaveCard } from '@/ui/useLeaveCard';
import { getCountsOfFirst, sortNewestFirst } from './logic';
import { MonitoringNoteChart } from './MonitoringNoteChart';

/** What was counted at one place, on a card over the map */
export function MonitoringNoteScreen({ navigation, route: { params } }: ScreenProps<'MonitoringNote'>) {
  const { t } = useIntl();
  const { notes, field, onExit } = params;
  const [first] = notes;
  const [isList, setList] = useState(false);
  const leaveCard = useLeaveCard();
  const addNew = () =>
    leaveCard(() =>
      navigation.navigate('CreateNoteAI', {
        field,
        preselectedCauses: first?.fieldNoteCauses,
        preselectedPoint: first?.point,
        preselectedCategory: first?.category,
      }),
    );
  const open = (note: FieldNote) => leaveCard(() => navigation.navigate('FieldNoteDetails', { note, field }));
  const close = () => {
    onExit?.();
    navigation.goBack();
  };
  return (
    <SafeScreenContainer>
      <CenterView style={styles.room}>
        <View style={styles.card}>
          <View style={styles.header}>
            <AppText weight="bold" accessibilityRole="header" numberOfLines={1} style={styles.title}>
              {first?.fieldNoteCauses?.[0]?.name ?? t('notes.modals.monitoring.title')}
            </AppText>
            <LightButton onPress={addNew}>{t('notes.modals.monitoring.addNewButton')}</LightButton>
          </View>
          <View style={styles.frame}>
            <Tabs
              fullWidth
              items={[t('notes.modals.monitoring.tabs.graph'), t('notes.modals.monitoring.tabs.list')]}
              activeTab={Number(isList)}
              onTabPress={(index) => setList(index === 1)}
            />
            <View style={styles.content}>
              {isList ? <MonitoringNoteList items={notes} onSelect={open} /> : <MonitoringNoteChart items={notes} />}
            </View>
          </View>
          <LightButton onPress={close} style={styles.close}>
            {t('labels.close')}
          </LightButton>
        </View>
      </CenterView>
    </SafeScreenContainer>
  );
}

type MonitoringNoteListProps = { items: readonly FieldNote[]; onSelect: (note: FieldNote) => void };

function MonitoringNoteList({ items, onSelect }: MonitoringNoteListProps) {
  const { t } = useIntl();
  const isMixed = getCountsOfFirst(items).length < items.length; // the title names just one of them
  return (
    <ScrollView>
      {sortNewestFirst(items).map((note) => (
        <View key={note.id}>
          <Touchable onPress={() => onSelect(note)} style={styles.row}>
            <AppText style={styles.date}>{format(dateFromApiFormat(note.createdAt), 'dd.MM')}</AppText>
            <AppText style={styles.amount}>
              {isMixed ? getNoteLine(note, t) : note.amount !== null && separateNumber(note.amount)}
            </AppText>
          </Touchable>
          <Divider />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, paddingHorizontal: 16 },
  card: { width: '100%', maxWidth: 480, borderRadius: 8, backgroundColor: COLOR_WHITE },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 64, paddingLeft: 16 },
  title: { flex: 1, fontSize: 18 },
  frame: { marginHorizontal: 16, borderWidth: 1, borderRadius: 4, borderColor: COLOR_BLACK_12 },
  content: { height: 160 },
  close: { alignSelf: 'flex-end', marginVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32, paddingVertical: 4, paddingHorizontal: 16 },
  date: { width: 100, fontSize: 14 },
  amount: { flex: 1, fontSize: 14 },
});
