import { StyleSheet } from 'react-native';
import { useAccountLocationSettingHandler } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { FilterListIcon } from '@/ui/icons';
import { COLOR_BLACK_12, COLOR_BLACK_87, COLOR_MAIN, COLOR_MAIN_70, COLOR_PEACH, COLOR_WHITE } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { useMapFilterSettings } from './mapFilterSettings';

const layers = [
  { setting: 'monitoringNotes', text: 'filters.map.monitoring' },
  { setting: 'hazardNotes', text: 'filters.map.hazards' },
] as const;

/** Switches the optional layers of all maps of the farm. */
export function MapFilter() {
  const { t } = useIntl();
  const settings = useMapFilterSettings();
  const save = useAccountLocationSettingHandler();
  const areAllOn = settings.monitoringNotes && settings.hazardNotes;
  const options = layers.map(({ setting, text }) => ({
    label: t(text),
    selectable: true,
    isSelected: settings[setting],
    pressHandler: () => void save({ ...settings, [setting]: !settings[setting] }),
  }));
  return (
    <DropdownTrigger
      options={options}
      dropdownWidth={180}
      hitSlop={hitSlop(8)}
      accessibilityLabel={layers.map(({ text }) => t(text)).join(', ')}
      style={[styles.button, areAllOn && styles.active]}
    >
      <FilterListIcon color={areAllOn ? COLOR_MAIN : COLOR_BLACK_87} width={20} height={20} />
    </DropdownTrigger>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 34,
    height: 34,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  active: { borderColor: COLOR_MAIN_70, backgroundColor: COLOR_PEACH },
});
