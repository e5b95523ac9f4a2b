import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import { useCreateIrrigationZone, useValves, type Valve } from '@/farm/irrigation/data';
import { formatShortFlowRate } from '@/farm/irrigation/flowRate';
import { makeBoundaryInput } from '@/farm/irrigation/zoneInput';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { AppText } from '@/ui/AppText';
import { AddButton } from '@/ui/controls/buttons';
import { Radio } from '@/ui/controls/selection';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { FormScreen } from '@/ui/FormScreen';
import { TextFilter } from '@/ui/forms/search/TextFilter';
import { COLUMN } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { RefreshedList } from '../RefreshedList';

/** The valve of a new zone, which is made here, or of one that there is */
export function ValvesListScreen({ navigation, route }: ScreenProps<'ValvesList'>) {
  const { t } = useIntl();
  // Whoever comes back from a new valve brings nothing along.
  const [opened] = useState(route.params);
  const { type, irrigationZoneName: name, irrigationZone, onFirstZoneCreated, onDone } = opened;
  const { valves, error, refetch } = useValves();
  useKeepFresh(refetch, { atOnce: true });
  const [query, setQuery] = useState('');
  const [chosenId, setChosenId] = useState(opened.valveId);
  const listed = valves?.filter((valve) => matchesQuery(valve.name, query)) ?? [];
  const chosen = listed.find(({ id }) => id === chosenId);

  const { fields } = useFieldsBasedOnRoleQuery();
  const geometryInputs = makeBoundaryInput(opened, fields);
  const createZone = useCreateIrrigationZone();
  const { save } = useSave();
  const getSubmit = () => {
    if (!chosen) return undefined;
    if (onDone) return () => onDone(chosen);
    if (!type || !name || !geometryInputs) return undefined;
    return () =>
      save(
        (key) => createZone({ input: { name, type, valveId: chosen.id, geometryInputs } }, opened.recordKey ?? key),
        'errors.createIrrigationZone.message',
        (zone) => (onFirstZoneCreated ? onFirstZoneCreated(zone) : navigation.navigate('IrrigationZone')),
      );
  };

  const addValve = () =>
    navigation.navigate('AddValveOnIrrigationZone', {
      recordKey: newRecordKey(),
      irrigationZone,
      geometryInput: opened.geometryInput,
      selectedFieldsIds: opened.selectedFieldsIds,
      valvePosition: irrigationZone?.valve?.position ?? undefined,
      onDone:
        onDone ??
        ((valve) => {
          setQuery('');
          setChosenId(valve.id);
          navigation.popTo('ValvesList', opened);
        }),
    });
  return (
    <FormScreen
      hasOwnScroll
      title={t('valve.list.title')}
      action={{ label: t('labels.save'), onPress: getSubmit(), missing: [!chosen && t('valve.list.title')] }}
    >
      {valves ? (
        <RefreshedList refetch={refetch}>
          <View style={styles.filter}>
            <TextFilter fullWidth onChange={setQuery} debounce={0} />
          </View>
          <AppText weight="bold" accessibilityRole="header" style={styles.title}>
            {t('pickers.valves.title')}
          </AppText>
          {listed.map((valve) => (
            <ValveRow key={valve.id} valve={valve} isChosen={valve === chosen} onPress={() => setChosenId(valve.id)} />
          ))}
          <AddButton onPress={addValve} style={styles.add}>
            {t('pickers.valves.addButtonTitle')}
          </AddButton>
        </RefreshedList>
      ) : (
        <ScreenLoader error={error} onRetry={refetch} style={COLUMN} />
      )}
    </FormScreen>
  );
}

type ValveRowProps = { valve: Valve; isChosen: boolean; onPress: () => void };

function ValveRow({ valve, isChosen, onPress }: ValveRowProps) {
  const { t } = useIntl();
  return (
    <Touchable accessibilityRole="radio" aria-checked={isChosen} onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <AppText style={styles.name}>{valve.name}</AppText>
        <AppText style={styles.flow}>{formatShortFlowRate(valve, t)}</AppText>
      </View>
      <Radio checked={isChosen} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  filter: { marginTop: 16, marginHorizontal: 16 },
  title: { marginTop: 16, marginBottom: 4, marginHorizontal: 16, fontSize: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    marginHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1, marginRight: 16 },
  name: { fontSize: 16 },
  flow: { marginTop: 2, fontSize: 14, color: COLOR_BLACK_60 },
  add: { marginTop: 16, marginRight: 16, marginLeft: 'auto' },
});
