import { useState } from 'react';
import { View } from 'react-native';
import { noop } from '@/lib/values';
import { AppText } from '../../AppText';
import { EditIcon } from '../../icons';
import { COLOR_BLACK_60 } from '../../theme';
import { DropdownField } from './DropdownField';
import { DropdownProvider, useDropdownControls } from './DropdownProvider';
import { DropdownTrigger } from './DropdownTrigger';
import { RecordMenu } from './RecordMenu';
import type { DropdownOption } from './state';

const units = ['Hectare', 'Acre', 'Quadratmeterzahlenangabe', 'Decare'].map((value) => ({ key: value, value }));

function RecordRow({ name, skip = false }: { name: string; skip?: boolean }) {
  const { hideDropdown } = useDropdownControls();
  const [checked, setChecked] = useState(false);
  const options: DropdownOption[] = [
    { label: 'Edit', pressHandler: hideDropdown, icon: <EditIcon color={COLOR_BLACK_60} /> },
    { label: 'Shown', selectable: true, isSelected: checked, pressHandler: () => setChecked(!checked) },
    { label: 'Locked', selectable: true, disabled: true, pressHandler: () => {} },
    { label: 'Unseen', withBadge: true, style: 'active', pressHandler: hideDropdown },
    { divider: true },
    { label: `Delete ${name}`, style: 'danger', pressHandler: hideDropdown },
  ];
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', padding: 16 }}>
      <AppText style={{ flex: 1 }}>{name}</AppText>
      <DropdownTrigger accessibilityLabel={name} options={options} dropdownWidth={200} skipOptionsUpdate={skip} />
    </View>
  );
}

function Units() {
  const [unit, setUnit] = useState('Hectare');
  return <DropdownField value={unit} data={units} onChange={setUnit} style={{ margin: 16 }} />;
}

function LongMenu() {
  const { hideDropdown } = useDropdownControls();
  const options = Array.from({ length: 12 }, (_, index) => ({ label: `Row ${index}`, pressHandler: hideDropdown }));
  return (
    <View style={{ margin: 40 }}>
      <DropdownTrigger accessibilityLabel="long" options={options} skipOptionsUpdate />
    </View>
  );
}

export default {
  long: () => (
    <DropdownProvider>
      <LongMenu />
    </DropdownProvider>
  ),
  menus: () => (
    <DropdownProvider>
      <View style={{ flex: 1 }}>
        <RecordRow name="first" />
        <Units />
        <RecordMenu record="Sale" onEdit={noop} onDelete={noop} />
        <View style={{ flex: 1 }} />
        <RecordRow name="last" />
      </View>
    </DropdownProvider>
  ),
};
