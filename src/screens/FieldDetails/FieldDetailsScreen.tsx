import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FieldDetailsTab } from '@/core/currentFarm';
import { usePrePromptControls } from '@/core/prompts';
import { useFieldsData } from '@/farm/fields/data';
import { useKeepWaitingDays } from '@/farm/fields/useKeepWaitingDays';
import { BackButton } from '@/ui/headers/buttons';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_WHITE, elevation } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { FieldDetailsMap } from './map/FieldDetailsMap';
import { FieldMenu } from './menu/FieldMenu';
import type { FieldDetailsParams } from './params';
import { FieldDetailsBottomSheet } from './sheet/FieldDetailsBottomSheet';
import { useSheetPosition } from './sheet/position';

/** Whoever comes here anew may name the tab that he wants to see, also the one that he was sent to last time. */
function useOpenTab(params: FieldDetailsParams) {
  const [arrived, setArrived] = useState(params);
  const [tab, setTab] = useState<FieldDetailsTab>(params.preselectedTab ?? FieldDetailsTab.FieldNotes);
  if (arrived !== params) {
    setArrived(params);
    if (params.preselectedTab) setTab(params.preselectedTab);
  }
  return [tab, setTab] as const;
}

function useNotificationPrompts() {
  const { showPrePromptWhenAdvisorOpensJobsOrFieldDetails, showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails } =
    usePrePromptControls();
  useEffect(() => {
    showPrePromptWhenAdvisorOpensJobsOrFieldDetails();
    showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails();
  }, [showPrePromptWhenAdvisorOpensJobsOrFieldDetails, showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails]);
}

/** Everything about one field: on the map, and under it in a sheet with a tab for each kind of record */
export function FieldDetailsScreen({ navigation, route: { params } }: ScreenProps<'FieldDetails'>) {
  const { fieldMap } = useFieldsData();
  const field = fieldMap[params.field.id] ?? params.field;
  useKeepWaitingDays();
  const [tab, chooseTab] = useOpenTab(params);
  const position = useSheetPosition();
  useNotificationPrompts();

  const insets = useSafeAreaInsets();
  const top = insets.top + 8;
  return (
    <View style={styles.screen}>
      <FieldDetailsMap
        field={field}
        position={position}
        onFieldPress={(pressed) => navigation.setParams({ field: pressed, preselectedTab: undefined })}
      />
      <FieldDetailsBottomSheet field={field} position={position} tab={tab} onTabChange={chooseTab} />
      <BackButton hitSlop={hitSlop(0)} style={[styles.button, { top, left: insets.left + 8 }]} />
      <FieldMenu field={field} style={[styles.button, { top, right: insets.right + 8 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  button: {
    position: 'absolute',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: COLOR_WHITE,
    ...elevation(2),
  },
});
