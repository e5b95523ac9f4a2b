import type { NavigatorScreenParams } from '@react-navigation/native';
import type { SeasonBoundaries } from '@/core/currentFarm/seasons';
import type { Cause } from '@/farm/causes/data';
import type { CompanyInvitation } from '@/farm/companies/data';
import type { CompanyAccess } from '@/farm/companies/permissions';
import type { Customer } from '@/farm/customers/data';
import type { NewFieldParams } from '@/farm/fieldForm';
import type { Field } from '@/farm/fields/types';
import type { Box } from '@/farm/harvests/boxes/data';
import type { SprayCalculatorParams } from '@/farm/jobBlocks/OpenTankMixButton';
import type { JobsFilterValues } from '@/farm/jobs/filters';
import type { InvitedRole } from '@/farm/members/RoleChoice';
import type { ReportType, ReportValues } from '@/farm/reports/logic';
import type { SiexMember } from '@/farm/registries/data';
import type { Region } from '@/lib/geometry';
import type { DrawFieldParams } from '@/screens/DrawField/params';
import type { CreateEquipmentParams, SelectEquipmentTypeParams } from '@/screens/Equipment/params';
import type { FieldDetailsParams } from '@/screens/FieldDetails/params';
import type { EditFieldParams } from '@/screens/FieldForm/params';
import type { IrrigationJobDurationParams } from '@/screens/Irrigation/job/IrrigationJobDurationScreen';
import type { IrrigationJobFlowRateParams } from '@/screens/Irrigation/job/IrrigationJobFlowRateScreen';
import type { IrrigationStepParams } from '@/screens/Irrigation/job/steps';
import type {
  EditHarvestParams,
  HarvestPrintQRCodeParams,
  HarvestSummaryParams,
  RegisterHarvestParams,
} from '@/screens/Harvest/params';
import type {
  IrrigationNameParams,
  IrrigationSummaryParams,
  IrrigationZoneParams,
  SelectIrrigationSystemParams,
  ValveParams,
  ValvesListParams,
} from '@/screens/Irrigation/params';
import type { JobNotesParams } from '@/screens/Jobs/params';
import type { JobRunningParams } from '@/screens/JobRunning/params';
import type { EditRequestReviewParams, RequestReviewParams } from '@/screens/JobSummary/review/params';
import type { CreateLocationParams } from '@/screens/FarmSettings/params';
import type { CompleteMemberInvitationParams, EditMemberParams, InviteMemberParams } from '@/screens/Members/params';
import type { ProductInventoryParams } from '@/screens/ProductInventory/params';
import type {
  CreateNoteParams,
  FieldNoteDetailsParams,
  MonitoringNoteParams,
  PickLabelsParams,
} from '@/screens/Notes/params';
import type { AddNewProductParams } from '@/screens/Products/add/params';
import type { ProductsPickerParams } from '@/screens/Products/picker/params';
import type { SelectJobFieldParams, SelectJobTypeParams } from '@/screens/JobWizard/params';
import type {
  ConfigureMultiLocationParams,
  EditJobPointParams,
  JobPointParams,
} from '@/screens/JobWizard/points/params';
import type { LabelAlertsParams } from '@/screens/JobWizard/treatment/labelAlerts/params';
import type {
  CreateIngredientsParams,
  CreateProductParams,
  CreateProductTreatmentParams,
  EditProductParams,
  EditTreatmentParams,
} from '@/screens/Products/form/params';
import type { Team } from '@/farm/teams/people';
import type { SubmitTimesheetParams, TimesheetParams } from '@/screens/Hours/params';
import type { EditSaleParams, RegisterSaleParams, SaleSummaryParams } from '@/screens/Sales/params';
import type { SelectFieldParams } from '@/screens/SelectField/params';
import type {
  OrderWeatherProductsParams,
  SencropSummaryParams,
  WeatherLinkOrderParams,
  WeatherLinkSummaryParams,
} from '@/screens/WeatherStation/params';
import type { BatchParams } from '@/screens/Storage/params';
import type { PickDateRangeParams } from '@/ui/forms/dateRange/DateRangePicker';
import type { ItemListParams } from '@/ui/forms/itemList/AutocompletableItemsScreen';
import type { InputAndPickerParams } from '@/ui/forms/screens/InputAndPickerScreen';
import type { InputParams } from '@/ui/forms/screens/InputScreen';
import type { PickerOptionsParams } from '@/ui/forms/screens/PickerOptionsScreen';
import type { SingleInputEditParams } from '@/ui/forms/screens/SingleInputEditScreen';

/** The tabs of "Main". Any screen may navigate to them by name. */
export type TabRoutes = {
  /** Of the map as it was last looked at */
  Fields: { mapRegion?: Region } | undefined;
  /** Laid over the defaults; without them the list stays as it was left. */
  Jobs: { filters?: Partial<JobsFilterValues> } | undefined;
  CuadernoDashboard: undefined;
  /** Days or moments between which the list opens; without them it stays as it was left. */
  Harvest: { filters?: Partial<SeasonBoundaries> } | undefined;
  Notes: undefined;
  /** The list to show; without it, the tab stays as it was left. */
  ProductInventory: ProductInventoryParams | undefined;
  Hours: undefined;
  Sales: undefined;
  Storage: undefined;
};

/**
 * Every screen by its route name, with the parameters that it reads. They may carry callbacks, which the screen calls
 * when its work is done.
 */
export type Routes = {
  // App core
  EmailVerification: { onDone?: () => void } | undefined;
  // Forms, pickers and charts
  Input: InputParams;
  PickerOptions: PickerOptionsParams;
  InputAndPicker: InputAndPickerParams;
  AutocompletableItemsModal: ItemListParams;
  AutocompletableItems: ItemListParams;
  PickDateRange: PickDateRangeParams;
  // Navigation shell and notifications
  Main: NavigatorScreenParams<TabRoutes> | undefined;
  NotificationSettings: undefined;
  NotificationCenter: undefined;
  // Fields, field drawing and maps
  SelectField: SelectFieldParams;
  SelectFieldModal: SelectFieldParams;
  SelectFieldStep: SelectFieldParams;
  DrawField: DrawFieldParams | undefined;
  EditFieldPolygon: DrawFieldParams;
  FieldMeta: NewFieldParams;
  EditField: EditFieldParams;
  EnterFieldName: NewFieldParams;
  PickFieldType: NewFieldParams;
  PickFieldCategory: NewFieldParams;
  PickVarieties: NewFieldParams;
  // Products, treatments and causes
  CreateCause: { onCreated?: (cause: Cause) => void } | undefined;
  NewProductSettings: undefined;
  AddNewProduct: AddNewProductParams;
  ProductsPicker: ProductsPickerParams;
  ProductsPickerModal: ProductsPickerParams;
  CauseSettings: undefined;
  CreateProduct: CreateProductParams;
  CreateIngredients: CreateIngredientsParams;
  CreateTreatment: { onDone?: () => void };
  EditTreatment: EditTreatmentParams;
  CreateProductTreatment: CreateProductTreatmentParams;
  EditProduct: EditProductParams;
  // Weather stations and weather data
  WeatherLinkSummary: WeatherLinkSummaryParams;
  WeatherLinkConnect: undefined;
  WeatherLinkOrder: WeatherLinkOrderParams;
  WeatherLinkOrderConfirm: undefined;
  WeatherStationSensorInfo: { id: string };
  WeatherStationsSettings: undefined;
  OrderWeatherProducts: OrderWeatherProductsParams;
  SencropConnect: undefined;
  SencropSummary: SencropSummaryParams;
  SencropConnectError: { email: string };
  MetosConnect: undefined;
  // Job data and job list
  JobNotes: JobNotesParams;
  CustomJobTypesSettings: undefined;
  CreateCustomJobType: undefined;
  // Job creation wizard
  SelectJobField: SelectJobFieldParams;
  SelectJobFieldModal: SelectJobFieldParams;
  SelectJobType: SelectJobTypeParams;
  SelectSIEXJobType: SelectJobTypeParams;
  ConfigureMultiLocation: ConfigureMultiLocationParams;
  EditJobPoint: EditJobPointParams;
  JobPoint: JobPointParams;
  ConfigureMembers: undefined;
  ConfigureMembersModal: undefined;
  ConfigureEquipment: undefined;
  ConfigureEquipmentModal: undefined;
  ConfigureJobDateNew: undefined;
  ConfigureHarvest: undefined;
  ConfigureHarvestModal: undefined;
  ConfigureSowPlant: undefined;
  ConfigureSowPlantModal: undefined;
  ConfigureFieldDistribution: undefined;
  JobPreviewSummaryScreen: undefined;
  ConfigureComment: undefined;
  ConfigureCommentModal: undefined;
  ConfigureAcceptedJobModal: undefined;
  // Treatments, equipment and tank mix
  ConfigureTreatment: undefined;
  ConfigureTreatmentModal: undefined;
  EquipmentSettings: undefined;
  CreateEquipmentModal: CreateEquipmentParams | undefined;
  CreateEquipment: CreateEquipmentParams | undefined;
  SelectEquipmentType: SelectEquipmentTypeParams | undefined;
  LabelAlerts: LabelAlertsParams;
  // Job running and GPS tracking
  JobRunning: JobRunningParams;
  // Job summary, review and completion
  JobSummary: { jobId: string };
  SprayCalculator: SprayCalculatorParams;
  SprayCalculatorModal: SprayCalculatorParams;
  RequestReview: RequestReviewParams;
  EditRequestReview: EditRequestReviewParams;
  // Field notes, labels and AI advice
  PickLabels: PickLabelsParams;
  MonitoringNote: MonitoringNoteParams;
  CreateNoteAI: CreateNoteParams;
  FieldNoteDetails: FieldNoteDetailsParams;
  LabelsSettings: undefined;
  // Timesheets, teams and work logs
  TeamsSettings: undefined;
  SaveTeam: { team?: Team } | undefined;
  TimeSettings: undefined;
  ClockIn: undefined;
  SubmitTimesheet: SubmitTimesheetParams | undefined;
  EditTimesheet: TimesheetParams;
  TimesheetSummary: TimesheetParams;
  // Harvest records
  HarvestLogs: { jobId: string };
  RegisterHarvest: RegisterHarvestParams | undefined;
  EditHarvestModal: EditHarvestParams;
  HarvestSummary: HarvestSummaryParams;
  HarvestPrintQRCode: HarvestPrintQRCodeParams;
  BoxSettings: undefined;
  CreateHarvestBox: { onCreated?: (box: Box) => void } | undefined;
  // Stock and storage
  ConfigureRecountDetails: undefined;
  ConfigureDisposeDetails: undefined;
  ConfigurePurchaseDetails: undefined;
  SelectProductForInventory: undefined;
  SelectProductMissingStock: undefined;
  SelectInventoryMovementType: undefined;
  InventorySummary: BatchParams;
  ProductInventoryPurchase: { movementId: string };
  ProductInventoryRecount: { movementId: string };
  ProductInventoryDispose: { movementId: string };
  ProductInventoryConsumption: { movementId: string };
  /** By the id of its product */
  ProductInventoryInStock: { movementId: string };
  RegisterWaste: BatchParams;
  // Sales and customers
  CustomersSettings: undefined;
  SaveCustomer: { customer?: Customer; onCreated?: (customer: Customer) => void } | undefined;
  RegisterSale: RegisterSaleParams | undefined;
  EditSaleModal: EditSaleParams;
  SaleSummary: SaleSummaryParams;
  // Field details and field economics
  FieldDetails: FieldDetailsParams;
  FieldDetailsOverview: { field: Field };
  FieldProfitability: { field: Field };
  // Irrigation
  SelectIrrigationZone: IrrigationStepParams;
  IrrigationJobTreatments: IrrigationStepParams;
  IrrigationJobTreatmentsConfirmRates: IrrigationStepParams;
  IrrigationJobMembers: IrrigationStepParams;
  IrrigationJobDate: IrrigationStepParams;
  IrrigationJobSummary: { jobId: string };
  IrrigationJobZonesOrder: IrrigationStepParams;
  IrrigationJobDuration: IrrigationJobDurationParams;
  IrrigationJobFlowRate: IrrigationJobFlowRateParams;
  IrrigationZone: IrrigationZoneParams;
  SelectIrrigationSystem: SelectIrrigationSystemParams;
  AddValveOnIrrigationZone: ValveParams;
  CreateValve: ValveParams;
  ValvesList: ValvesListParams;
  ValvesSettingsList: undefined;
  IrrigationSummary: IrrigationSummaryParams;
  IrrigationName: IrrigationNameParams;
  SingleInputEdit: SingleInputEditParams;
  // Onboarding and farm administration
  Profile: undefined;
  PersonalInformation: undefined;
  InviteMember: InviteMemberParams | undefined;
  InviteMemberModal: InviteMemberParams | undefined;
  CompleteMemberInvitation: CompleteMemberInvitationParams;
  CompleteMemberInvitationModal: CompleteMemberInvitationParams;
  EditMemberModal: EditMemberParams;
  EditAdvisorAccessModal: EditMemberParams;
  ManageMembers: undefined;
  LocationSettings: undefined;
  CreateLocation: CreateLocationParams | undefined;
  OnboardingNameInput: undefined;
  CountryPicker: undefined;
  FarmNameInput: undefined;
  AiCreateField: undefined;
  // Regional registries and data sharing
  ImportReaEquipment: undefined;
  DataSharingSettings: undefined;
  EnterpriseCompanyMembersControl: { companyId: string; companyName: string };
  /** Without a company, the request is the app's first page. */
  EnterpriseHubInvitation: { companyId: string } | undefined;
  AcceptDataSharing: { invitation: CompanyInvitation; onDone?: () => void };
  EditDataSharing: { companyAccess: CompanyAccess };
  DataSharingHelper: undefined;
  SelectReaRegion: undefined;
  CreateLocationSpain: { backButton?: boolean } | undefined;
  ImportFromRea: undefined;
  ImportFromReaError: undefined;
  ImportFromReaErrorCastillaLeon: undefined;
  ImportReaFarm: { region: string };
  SelectReaRoleMember: { person: SiexMember };
  SaveReaMember: { person: SiexMember; memberType: InvitedRole };
  GovernmentCauses: undefined;
  EnterReaFarmName: { reaLocationId: string; region: string };
  CreateLocationSwitzerland: { backButton?: boolean } | undefined;
  ImportFromSwiss: undefined;
  ImportFromSwissError: undefined;
  ImportSwissFarm: undefined;
  EnterSwissFarmName: { swissLocationId: string };
  AuthCastillaLeon: { onDone?: () => void } | undefined;
  // Report requests
  Reports: undefined;
  ReportTreatments: { values: ReportValues };
  ReportHarvestVarieties: { values: ReportValues };
  ReportHarvestQuality: { values: ReportValues };
  SelectReportType: undefined;
  ReportSummary: { type: ReportType; values: ReportValues };
  CreateReport: { type: ReportType };
};

export type RouteName = keyof Routes;
export type TabName = keyof TabRoutes;

// Any screen may be opened from anywhere: `src/ui/navigation.ts` reads this list.
declare global {
  namespace ReactNavigation {
    interface RootParamList extends Routes, TabRoutes {}
  }
}
