import { useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { useCreateValve, useReadValve, useUpdateValve, type Valve } from '@/farm/irrigation/data';
import { getFlowRateUnit } from '@/farm/irrigation/flowRate';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { isComplete, makeValveInput, ValvesForm, type ValveValues } from './ValvesForm';

type Props = ScreenProps<'CreateValve'>;

/** A new valve, or one that there is. Its place is chosen on a map of its own, and comes back among the parameters. */
export const CreateValveScreen = (props: Props) => {
  const { currentValve } = props.route.params;
  return currentValve ? <EditedValve {...props} valve={currentValve} /> : <NewValve {...props} />;
};

function NewValve({ navigation, route: { params } }: Props) {
  const { t } = useIntl();
  const flowRateUnit = getFlowRateUnit(null, useLocation().isImperialUnitSystem);
  const [typed, setTyped] = useState({ name: params.name ?? '', flowRate: params.flowRate ?? '' });
  useFormGuard(typed);
  const values = { ...typed, position: params.valvePosition };
  const createValve = useCreateValve();
  const { save } = useSave();
  const submit = () =>
    isComplete(values) &&
    save(
      (key) => createValve({ input: makeValveInput(values, flowRateUnit) }, params.recordKey ?? key),
      'errors.createValve.message',
      (valve) => params.onDone?.(valve),
    );
  return (
    <ValvesForm
      {...params}
      title={t('valve.header.title')}
      form={{ values, change: (changes) => setTyped({ ...typed, ...changes }) }}
      flowRateUnit={flowRateUnit}
      onMove={() => navigation.navigate('AddValveOnIrrigationZone', { ...params, ...typed })}
      onSubmit={submit}
    />
  );
}

const toValues = ({ name, flowRate, position }: Valve): ValveValues => ({
  name,
  flowRate: String(flowRate ?? ''),
  position: position ?? undefined,
});

function EditedValve({ navigation, route: { params }, valve }: Props & { valve: Valve }) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const readValve = useReadValve();
  const updateValve = useUpdateValve();
  const { save } = useSave();
  const { item, values, change, saveLatest } = useEditedRecord(valve, () => readValve(valve.id), toValues);
  const [placed, setPlaced] = useState(params.valvePosition);
  if (params.valvePosition !== placed) {
    setPlaced(params.valvePosition);
    change({ position: params.valvePosition });
  }
  const submit = () =>
    save(
      () =>
        saveLatest((latest, { id, ...held }) => {
          if (!isComplete(latest)) throw new Error('The valve has lost its place');
          return updateValve({ id, input: makeValveInput(latest, getFlowRateUnit(held, isImperialUnitSystem)) });
        }),
      'errors.updateValve.message',
      () => navigation.navigate('ValvesSettingsList'),
    );
  return (
    <ValvesForm
      {...params}
      title={t('valve.header.updateTitle')}
      form={{ values, change }}
      flowRateUnit={getFlowRateUnit(item, isImperialUnitSystem)}
      onMove={() => navigation.navigate('AddValveOnIrrigationZone', { ...params, valvePosition: values.position })}
      onSubmit={submit}
    />
  );
}
