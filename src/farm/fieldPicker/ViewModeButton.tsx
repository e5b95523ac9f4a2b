import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIntl } from '@/i18n';
import { FAB_MARGIN, PrimaryTextButton } from '@/ui/controls/floatingButtons';
import { ListIcon, MapIcon } from '@/ui/icons';

export const ViewMode = { Map: 'Map', List: 'List' } as const;
export type ViewMode = (typeof ViewMode)[keyof typeof ViewMode];

type ViewModeButtonProps = { viewMode: ViewMode; onChange: (viewMode: ViewMode) => void };

/** Floats over a picker and shows its fields the other way. */
export function ViewModeButton({ viewMode, onChange }: ViewModeButtonProps) {
  const { t } = useIntl();
  const isMap = viewMode === ViewMode.Map;
  return (
    <PrimaryTextButton
      Icon={isMap ? ListIcon : MapIcon}
      onPress={() => onChange(isMap ? ViewMode.List : ViewMode.Map)}
      style={{ bottom: useSafeAreaInsets().bottom + FAB_MARGIN }}
    >
      {t(isMap ? 'fields.changeViewMode.list' : 'fields.changeViewMode.map')}
    </PrimaryTextButton>
  );
}
