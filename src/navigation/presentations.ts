import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { COLOR_BLACK_38 } from '@/ui/theme';
import type { RouteName } from './routes';

/**
 * How a screen enters: `modal` slides in over the others, `mapModal` as well, and `veil` fades in and leaves them in sight.
 * A modal screen is a sheet on an iPhone: whoever dragged a map down there would put it away.
 */
type Presentation = 'modal' | 'mapModal' | 'veil' | 'noBackGesture';

/** All other screens are pushed, and can be left by a swipe. */
const presentations: Partial<Record<RouteName, Presentation>> = {
  AutocompletableItemsModal: 'modal',
  PickDateRange: 'modal',
  SelectFieldModal: 'mapModal',
  EditFieldPolygon: 'mapModal',
  CreateCause: 'modal',
  ProductsPickerModal: 'modal',
  CreateCustomJobType: 'modal',
  SelectJobFieldModal: 'mapModal',
  ConfigureMultiLocation: 'noBackGesture',
  ConfigureMembersModal: 'modal',
  ConfigureEquipmentModal: 'modal',
  ConfigureHarvestModal: 'modal',
  ConfigureSowPlantModal: 'modal',
  ConfigureCommentModal: 'modal',
  ConfigureAcceptedJobModal: 'modal',
  ConfigureTreatmentModal: 'modal',
  CreateEquipmentModal: 'modal',
  JobRunning: 'noBackGesture',
  SprayCalculatorModal: 'modal',
  EditRequestReview: 'modal',
  PickLabels: 'modal',
  MonitoringNote: 'veil',
  SaveTeam: 'modal',
  EditTimesheet: 'modal',
  EditHarvestModal: 'modal',
  CreateHarvestBox: 'modal',
  InventorySummary: 'veil',
  SaveCustomer: 'modal',
  EditSaleModal: 'modal',
  IrrigationJobFlowRate: 'modal',
  InviteMemberModal: 'modal',
  CompleteMemberInvitationModal: 'modal',
  EditMemberModal: 'modal',
  EditAdvisorAccessModal: 'modal',
};

const options: Record<Presentation, NativeStackNavigationOptions> = {
  modal: { presentation: 'modal' },
  mapModal: { presentation: 'fullScreenModal' },
  veil: { presentation: 'transparentModal', animation: 'fade', contentStyle: { backgroundColor: COLOR_BLACK_38 } },
  noBackGesture: { gestureEnabled: false },
};

export function getScreenOptions(name: RouteName): NativeStackNavigationOptions | undefined {
  const presentation = presentations[name];
  return presentation && options[presentation];
}
