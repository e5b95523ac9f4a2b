import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { emptyArr } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12 } from '@/ui/theme';
import { chooseOnly, findUnlisted, isTicked, makeWorkerCards, toggleWorker, type WorkerChoice } from './choice';
import { useTeamsData, useTimesheetEmployees } from './data';
import type { Worker, WorkerRef } from './people';
import { SelectableWorker } from './SelectableWorker';
import { TeamPicker } from './TeamPicker';

type WorkerListProps = {
  /** Starts as `NOBODY`, or with `restoreChoice`; `getChosenWorkers` tells who takes part. */
  choice: WorkerChoice;
  onChange: (choice: WorkerChoice) => void;
  teamPickerLabel: string;
  pickerTitle: string;
  /** All who can take part, where no others can be chosen. Some have left their team since, or the farm. */
  people?: readonly Worker[];
  /** Who can't take part now. He is ticked again as soon as he can. */
  shouldIgnoreWorker?: (worker: WorkerRef) => boolean;
  tellWhyNot?: (worker: WorkerRef) => string;
  /** Offers the teams that the user leads before all others. */
  onlyOwnTeams?: boolean;
  /** Offers everybody who works on the farm, not only the user and those who lead a team. */
  showAllEmployees?: boolean;
  /** Somebody has to be chosen yet. */
  isMissing?: boolean;
};

/** Chooses people and teams, and shows all of them to be unticked one by one. */
export function WorkerList({
  choice,
  onChange,
  teamPickerLabel,
  pickerTitle,
  people,
  shouldIgnoreWorker = () => false,
  tellWhyNot,
  onlyOwnTeams: startsWithOwn = true,
  showAllEmployees = false,
  isMissing = false,
}: WorkerListProps) {
  const [onlyOwnTeams, setOnlyOwnTeams] = useState(startsWithOwn);
  const shown = people ? chooseOnly(people) : choice; // whoever is unticked stays in sight
  const cards = makeWorkerCards(shown, useTeamsData().teams, useTimesheetEmployees(false, showAllEmployees));
  const unlisted = findUnlisted(people ?? emptyArr, cards);

  const renderWorker = (worker: Worker) => {
    const isIgnored = shouldIgnoreWorker(worker);
    return (
      <SelectableWorker
        key={worker.id}
        worker={worker}
        selected={!isIgnored && isTicked(choice, worker)}
        onToggle={() => onChange(toggleWorker(choice, worker))}
        disabled={isIgnored}
        disabledText={isIgnored && tellWhyNot ? `(${tellWhyNot(worker)})` : undefined}
      />
    );
  };
  return (
    <View style={styles.list}>
      <TeamPicker
        label={teamPickerLabel}
        title={pickerTitle}
        disabled={!!people}
        warning={isMissing}
        containerStyle={null}
        {...{ choice, onChange, onlyOwnTeams, setOnlyOwnTeams, showAllEmployees }}
      />
      {cards.map(({ leadId, lead, teams }) => (
        <View key={leadId} style={styles.card}>
          {lead && renderWorker(lead)}
          {teams.map(({ id, name, teamMembers }) => (
            <View key={id}>
              <AppText weight="bold" accessibilityRole="header" style={styles.team}>
                {name}
              </AppText>
              {teamMembers.map(renderWorker)}
            </View>
          ))}
        </View>
      ))}
      {unlisted.length > 0 && <View style={styles.card}>{unlisted.map(renderWorker)}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16, marginBottom: 24 },
  card: { paddingHorizontal: 16, paddingVertical: 8, borderWidth: 1, borderColor: COLOR_BLACK_12, borderRadius: 8 },
  team: { marginTop: 8, fontSize: 16 },
});
