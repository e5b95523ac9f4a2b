import type { ComponentType } from 'react';
import { FieldsScreen } from '@/screens/Fields/FieldsScreen';
import { atHand } from '@/ui/lazyPiece';
import type { ScreenProps, TabScreenProps } from '@/ui/navigation';
import type { RouteName, TabName } from './routes';

type Load<Name extends RouteName> = () => Promise<ComponentType<ScreenProps<Name>>>;

/** The screen of every route. Each is a function that loads it: the app starts with no more than its first screen. */
export const screens: { [Name in Exclude<RouteName, 'Main'>]: Load<Name> } = {
  // App core
  EmailVerification: async () =>
    (await import('@/screens/EmailVerification/EmailVerificationScreen')).EmailVerificationScreen,
  // Forms, pickers and charts
  Input: async () => (await import('@/ui/forms/screens/InputScreen')).InputScreen,
  PickerOptions: async () => (await import('@/ui/forms/screens/PickerOptionsScreen')).PickerOptionsScreen,
  InputAndPicker: async () => (await import('@/ui/forms/screens/InputAndPickerScreen')).InputAndPickerScreen,
  AutocompletableItemsModal: async () =>
    (await import('@/ui/forms/itemList/AutocompletableItemsScreen')).AutocompletableItemsScreen,
  AutocompletableItems: async () =>
    (await import('@/ui/forms/itemList/AutocompletableItemsScreen')).AutocompletableItemsScreen,
  PickDateRange: async () => (await import('@/screens/PickDateRange/PickDateRangeScreen')).PickDateRangeScreen,
  // Navigation shell and notifications
  NotificationSettings: async () =>
    (await import('@/notifications/settings/NotificationSettingsScreen')).NotificationsSettingsScreen,
  NotificationCenter: async () =>
    (await import('@/notifications/center/NotificationCenterScreen')).NotificationCenterScreen,
  // Fields, field drawing and maps
  SelectField: async () => (await import('@/screens/SelectField/SelectFieldScreen')).SelectFieldScreen,
  SelectFieldModal: async () => (await import('@/screens/SelectField/SelectFieldScreen')).SelectFieldScreen,
  SelectFieldStep: async () => (await import('@/screens/SelectField/SelectFieldScreen')).SelectFieldScreen,
  DrawField: async () => (await import('@/screens/DrawField/DrawFieldScreen')).DrawFieldScreen,
  EditFieldPolygon: async () => (await import('@/screens/DrawField/DrawFieldScreen')).DrawFieldScreen,
  FieldMeta: async () => (await import('@/screens/FieldForm/NewFieldScreen')).NewFieldScreen,
  EditField: async () => (await import('@/screens/FieldForm/EditFieldScreen')).EditFieldScreen,
  EnterFieldName: async () => (await import('@/screens/CreateField/EnterFieldNameScreen')).EnterFieldNameScreen,
  PickFieldType: async () => (await import('@/screens/CreateField/PickFieldTypeScreen')).PickFieldTypeScreen,
  PickFieldCategory: async () =>
    (await import('@/screens/CreateField/PickFieldCategoryScreen')).PickFieldCategoryScreen,
  PickVarieties: async () => (await import('@/screens/CreateField/PickFieldVarietiesScreen')).PickFieldVarietiesScreen,
  // Products, treatments and causes
  CreateCause: async () => (await import('@/screens/Causes/CreateCauseScreen')).CreateCauseScreen,
  NewProductSettings: async () =>
    (await import('@/screens/Products/library/NewProductSettingsScreen')).NewProductSettingsScreen,
  AddNewProduct: async () => (await import('@/screens/Products/add/AddNewProductScreen')).AddNewProductScreen,
  ProductsPicker: async () => (await import('@/screens/Products/picker/ProductsPickerScreen')).ProductsPickerScreen,
  ProductsPickerModal: async () =>
    (await import('@/screens/Products/picker/ProductsPickerScreen')).ProductsPickerScreen,
  CauseSettings: async () => (await import('@/screens/Causes/CauseSettingsScreen')).CauseSettingsScreen,
  CreateProduct: async () => (await import('@/screens/Products/form/product/CreateProductScreen')).CreateProductScreen,
  CreateIngredients: async () =>
    (await import('@/screens/Products/form/ingredients/IngredientsScreen')).IngredientsScreen,
  CreateTreatment: async () =>
    (await import('@/screens/Products/form/treatment/CreateTreatmentScreen')).CreateTreatmentScreen,
  EditTreatment: async () =>
    (await import('@/screens/Products/form/treatment/EditTreatmentScreen')).EditTreatmentScreen,
  CreateProductTreatment: async () =>
    (await import('@/screens/Products/form/treatment/CreateProductTreatmentScreen')).CreateProductTreatmentScreen,
  EditProduct: async () => (await import('@/screens/Products/form/product/EditProductScreen')).EditProductScreen,
  // Weather stations and weather data
  WeatherLinkSummary: async () =>
    (await import('@/screens/WeatherStation/order/WeatherLinkSummaryScreen')).WeatherLinkSummaryScreen,
  WeatherLinkConnect: async () => (await import('@/screens/WeatherStation/connect/ConnectScreen')).ConnectScreen,
  WeatherLinkOrder: async () =>
    (await import('@/screens/WeatherStation/order/WeatherLinkOrderScreen')).WeatherLinkOrderScreen,
  WeatherLinkOrderConfirm: async () =>
    (await import('@/screens/WeatherStation/order/WeatherLinkOrderConfirmScreen')).WeatherLinkOrderConfirmScreen,
  WeatherStationSensorInfo: async () =>
    (await import('@/screens/WeatherStation/station/WeatherStationSensorInfoScreen')).WeatherStationSensorInfoScreen,
  WeatherStationsSettings: async () =>
    (await import('@/screens/WeatherStation/settings/WeatherStationsSettingsScreen')).WeatherStationsSettingsScreen,
  OrderWeatherProducts: async () =>
    (await import('@/screens/WeatherStation/order/OrderWeatherProductsScreen')).OrderWeatherProductsScreen,
  SencropConnect: async () => (await import('@/screens/WeatherStation/connect/ConnectScreen')).ConnectScreen,
  SencropSummary: async () =>
    (await import('@/screens/WeatherStation/order/SencropSummaryScreen')).SencropSummaryScreen,
  SencropConnectError: async () =>
    (await import('@/screens/WeatherStation/connect/SencropConnectErrorScreen')).SencropConnectErrorScreen,
  MetosConnect: async () => (await import('@/screens/WeatherStation/connect/ConnectScreen')).ConnectScreen,
  // Job data and job list
  JobNotes: async () => (await import('@/screens/Jobs/comments/JobNotesScreen')).JobNotesScreen,
  CustomJobTypesSettings: async () =>
    (await import('@/screens/Jobs/customTypes/CustomJobTypesSettingsScreen')).CustomJobTypesSettingsScreen,
  CreateCustomJobType: async () =>
    (await import('@/screens/Jobs/customTypes/CreateCustomJobTypeScreen')).CreateCustomJobTypeScreen,
  // Job creation wizard
  SelectJobField: async () => (await import('@/screens/JobWizard/fields/SelectJobFieldScreen')).SelectJobFieldScreen,
  SelectJobFieldModal: async () =>
    (await import('@/screens/JobWizard/fields/SelectJobFieldScreen')).SelectJobFieldScreen,
  SelectJobType: async () => (await import('@/screens/JobWizard/type/SelectJobTypeScreen')).SelectJobTypeScreen,
  SelectSIEXJobType: async () => (await import('@/screens/JobWizard/type/SelectJobTypeScreen')).SelectJobTypeScreen,
  ConfigureMultiLocation: async () =>
    (await import('@/screens/JobWizard/points/ConfigureMultiLocationScreen')).ConfigureMultiLocationScreen,
  EditJobPoint: async () => (await import('@/screens/JobWizard/points/EditJobPointScreen')).EditJobPointScreen,
  JobPoint: async () => (await import('@/screens/JobWizard/points/JobPointScreen')).JobPointScreen,
  ConfigureMembers: async () =>
    (await import('@/screens/JobWizard/people/ConfigureMembersScreen')).ConfigureMembersScreen,
  ConfigureMembersModal: async () =>
    (await import('@/screens/JobWizard/people/ConfigureMembersScreen')).ConfigureMembersScreen,
  ConfigureEquipment: async () =>
    (await import('@/screens/JobWizard/equipment/ConfigureEquipmentScreen')).ConfigureEquipmentScreen,
  ConfigureEquipmentModal: async () =>
    (await import('@/screens/JobWizard/equipment/ConfigureEquipmentScreen')).ConfigureEquipmentScreen,
  ConfigureJobDateNew: async () =>
    (await import('@/screens/JobWizard/date/ConfigureJobDateScreen')).ConfigureJobDateScreen,
  ConfigureHarvest: async () =>
    (await import('@/screens/JobWizard/harvest/ConfigureHarvestScreen')).ConfigureHarvestScreen,
  ConfigureHarvestModal: async () =>
    (await import('@/screens/JobWizard/harvest/ConfigureHarvestScreen')).ConfigureHarvestScreen,
  ConfigureSowPlant: async () =>
    (await import('@/screens/JobWizard/sowPlant/ConfigureSowPlantScreen')).ConfigureSowPlantScreen,
  ConfigureSowPlantModal: async () =>
    (await import('@/screens/JobWizard/sowPlant/ConfigureSowPlantScreen')).ConfigureSowPlantScreen,
  ConfigureFieldDistribution: async () =>
    (await import('@/screens/JobWizard/sowPlant/distribution/ConfigureFieldDistributionScreen'))
      .ConfigureFieldDistributionScreen,
  JobPreviewSummaryScreen: async () =>
    (await import('@/screens/JobWizard/preview/JobPreviewSummaryScreen')).JobPreviewSummaryScreen,
  ConfigureComment: async () =>
    (await import('@/screens/JobWizard/comment/ConfigureCommentScreen')).ConfigureCommentScreen,
  ConfigureCommentModal: async () =>
    (await import('@/screens/JobWizard/comment/ConfigureCommentScreen')).ConfigureCommentScreen,
  ConfigureAcceptedJobModal: async () =>
    (await import('@/screens/JobWizard/acceptedJob/ConfigureAcceptedJobScreen')).ConfigureAcceptedJobScreen,
  // Treatments, equipment and tank mix
  ConfigureTreatment: async () =>
    (await import('@/screens/JobWizard/treatment/ConfigureTreatmentScreen')).ConfigureTreatmentScreen,
  ConfigureTreatmentModal: async () =>
    (await import('@/screens/JobWizard/treatment/ConfigureTreatmentScreen')).ConfigureTreatmentScreen,
  EquipmentSettings: async () => (await import('@/screens/Equipment/EquipmentSettingsScreen')).EquipmentSettingsScreen,
  CreateEquipmentModal: async () => (await import('@/screens/Equipment/CreateEquipmentScreen')).CreateEquipmentScreen,
  CreateEquipment: async () => (await import('@/screens/Equipment/CreateEquipmentScreen')).CreateEquipmentScreen,
  SelectEquipmentType: async () =>
    (await import('@/screens/Equipment/SelectEquipmentTypeScreen')).SelectEquipmentTypeScreen,
  LabelAlerts: async () =>
    (await import('@/screens/JobWizard/treatment/labelAlerts/LabelAlertsScreen')).LabelAlertsScreen,
  // Job running and GPS tracking
  JobRunning: async () => (await import('@/screens/JobRunning/JobRunningScreen')).JobRunningScreen,
  // Job summary, review and completion
  JobSummary: async () => (await import('@/screens/JobSummary/JobSummaryScreen')).JobSummaryScreen,
  SprayCalculator: async () =>
    (await import('@/screens/JobSummary/calculator/SprayCalculatorScreen')).SprayCalculatorScreen,
  SprayCalculatorModal: async () =>
    (await import('@/screens/JobSummary/calculator/SprayCalculatorScreen')).SprayCalculatorScreen,
  RequestReview: async () => (await import('@/screens/JobSummary/review/RequestReviewScreen')).RequestReviewScreen,
  EditRequestReview: async () => (await import('@/screens/JobSummary/review/RequestReviewScreen')).RequestReviewScreen,
  // Field notes, labels and AI advice
  PickLabels: async () => (await import('@/screens/Notes/labels/PickLabelsScreen')).PickLabelsScreen,
  MonitoringNote: async () => (await import('@/screens/Notes/monitoring/MonitoringNoteScreen')).MonitoringNoteScreen,
  CreateNoteAI: async () => (await import('@/screens/Notes/editor/CreateNoteAIScreen')).CreateNoteAIScreen,
  FieldNoteDetails: async () => (await import('@/screens/Notes/details/FieldNoteDetailsScreen')).FieldNoteDetailsScreen,
  LabelsSettings: async () => (await import('@/screens/Notes/labels/LabelsSettingsScreen')).LabelsSettingsScreen,
  // Timesheets, teams and work logs
  TeamsSettings: async () => (await import('@/screens/Teams/TeamsSettingsScreen')).TeamsSettingsScreen,
  SaveTeam: async () => (await import('@/screens/Teams/SaveTeamScreen')).SaveTeamScreen,
  TimeSettings: async () => (await import('@/screens/Hours/settings/TimeSettingsScreen')).TimeSettingsScreen,
  ClockIn: async () => (await import('@/screens/Hours/clockIn/ClockInScreen')).ClockInScreen,
  SubmitTimesheet: async () => (await import('@/screens/Hours/form/SubmitTimesheetScreen')).SubmitTimesheetScreen,
  EditTimesheet: async () => (await import('@/screens/Hours/form/EditTimesheetScreen')).EditTimesheetScreen,
  TimesheetSummary: async () => (await import('@/screens/Hours/summary/TimesheetSummaryScreen')).TimesheetSummaryScreen,
  // Harvest records
  HarvestLogs: async () => (await import('@/screens/Harvest/log/HarvestLogScreen')).HarvestLogScreen,
  RegisterHarvest: async () => (await import('@/screens/Harvest/form/RegisterHarvestScreen')).RegisterHarvestScreen,
  EditHarvestModal: async () => (await import('@/screens/Harvest/form/EditHarvestScreen')).EditHarvestScreen,
  HarvestSummary: async () => (await import('@/screens/Harvest/summary/HarvestSummaryScreen')).HarvestSummaryScreen,
  HarvestPrintQRCode: async () =>
    (await import('@/screens/Harvest/label/HarvestPrintQRCodeScreen')).HarvestPrintQRCodeScreen,
  BoxSettings: async () => (await import('@/screens/Harvest/boxes/BoxSettingsScreen')).BoxSettingsScreen,
  CreateHarvestBox: async () => (await import('@/screens/Harvest/boxes/CreateBoxScreen')).CreateBoxScreen,
  // Stock and storage
  ConfigureRecountDetails: async () =>
    (await import('@/screens/ProductInventory/movement/MovementDetailsScreen')).ConfigureRecountDetailsScreen,
  ConfigureDisposeDetails: async () =>
    (await import('@/screens/ProductInventory/movement/MovementDetailsScreen')).ConfigureDisposeDetailsScreen,
  ConfigurePurchaseDetails: async () =>
    (await import('@/screens/ProductInventory/movement/MovementDetailsScreen')).ConfigurePurchaseDetailsScreen,
  SelectProductForInventory: async () =>
    (await import('@/screens/ProductInventory/movement/SelectProductForInventoryScreen'))
      .SelectProductForInventoryScreen,
  SelectProductMissingStock: async () =>
    (await import('@/screens/ProductInventory/movement/SelectProductMissingStockScreen'))
      .SelectProductMissingStockScreen,
  SelectInventoryMovementType: async () =>
    (await import('@/screens/ProductInventory/movement/SelectInventoryMovementTypeScreen'))
      .SelectInventoryMovementTypeScreen,
  InventorySummary: async () => (await import('@/screens/Storage/batch/InventorySummaryScreen')).InventorySummaryScreen,
  ProductInventoryPurchase: async () =>
    (await import('@/screens/ProductInventory/details/movementScreens')).ProductInventoryPurchaseScreen,
  ProductInventoryRecount: async () =>
    (await import('@/screens/ProductInventory/details/movementScreens')).ProductInventoryRecountScreen,
  ProductInventoryDispose: async () =>
    (await import('@/screens/ProductInventory/details/movementScreens')).ProductInventoryDisposeScreen,
  ProductInventoryConsumption: async () =>
    (await import('@/screens/ProductInventory/details/movementScreens')).ProductInventoryConsumptionScreen,
  ProductInventoryInStock: async () =>
    (await import('@/screens/ProductInventory/details/ProductInventoryInStockScreen')).ProductInventoryInStockScreen,
  RegisterWaste: async () => (await import('@/screens/Storage/batch/RegisterWasteScreen')).RegisterWasteScreen,
  // Sales and customers
  CustomersSettings: async () => (await import('@/screens/Customers/CustomersSettingsScreen')).CustomersSettingsScreen,
  SaveCustomer: async () => (await import('@/screens/Customers/SaveCustomerScreen')).SaveCustomerScreen,
  RegisterSale: async () => (await import('@/screens/Sales/form/RegisterSaleScreen')).RegisterSaleScreen,
  EditSaleModal: async () => (await import('@/screens/Sales/form/EditSaleScreen')).EditSaleScreen,
  SaleSummary: async () => (await import('@/screens/Sales/summary/SaleSummaryScreen')).SaleSummaryScreen,
  // Field details and field economics
  FieldDetails: async () => (await import('@/screens/FieldDetails/FieldDetailsScreen')).FieldDetailsScreen,
  FieldDetailsOverview: async () =>
    (await import('@/screens/FieldDetails/overview/FieldDetailsOverviewScreen')).FieldDetailsOverviewScreen,
  FieldProfitability: async () =>
    (await import('@/screens/FieldDetails/profit/FieldProfitabilityScreen')).FieldProfitabilityScreen,
  // Irrigation
  SelectIrrigationZone: async () =>
    (await import('@/screens/Irrigation/job/zones/SelectIrrigationZoneScreen')).SelectIrrigationZoneScreen,
  IrrigationJobTreatments: async () =>
    (await import('@/screens/Irrigation/job/IrrigationJobTreatmentsScreen')).IrrigationJobTreatmentsScreen,
  IrrigationJobTreatmentsConfirmRates: async () =>
    (await import('@/screens/Irrigation/job/IrrigationJobTreatmentsConfirmRatesScreen'))
      .IrrigationJobTreatmentsConfirmRatesScreen,
  IrrigationJobMembers: async () =>
    (await import('@/screens/Irrigation/job/IrrigationJobMembersScreen')).IrrigationJobMembersScreen,
  IrrigationJobDate: async () =>
    (await import('@/screens/Irrigation/job/IrrigationJobDateScreen')).IrrigationJobDateScreen,
  IrrigationJobSummary: async () =>
    (await import('@/screens/Irrigation/summary/IrrigationJobSummaryScreen')).IrrigationJobSummaryScreen,
  IrrigationJobZonesOrder: async () =>
    (await import('@/screens/Irrigation/job/IrrigationJobZonesOrderScreen')).IrrigationJobZonesOrderScreen,
  IrrigationJobDuration: async () =>
    (await import('@/screens/Irrigation/job/IrrigationJobDurationScreen')).IrrigationJobDurationScreen,
  IrrigationJobFlowRate: async () =>
    (await import('@/screens/Irrigation/job/IrrigationJobFlowRateScreen')).IrrigationJobFlowRateScreen,
  IrrigationZone: async () => (await import('@/screens/Irrigation/zones/IrrigationScreen')).IrrigationScreen,
  SelectIrrigationSystem: async () =>
    (await import('@/screens/Irrigation/zones/IrrigationSystemSelectorScreen')).IrrigationSystemSelectorScreen,
  AddValveOnIrrigationZone: async () =>
    (await import('@/screens/Irrigation/valves/AddValveOnIrrigationZoneScreen')).AddValveOnIrrigationZoneScreen,
  CreateValve: async () => (await import('@/screens/Irrigation/valves/CreateValveScreen')).CreateValveScreen,
  ValvesList: async () => (await import('@/screens/Irrigation/zones/ValvesListScreen')).ValvesListScreen,
  ValvesSettingsList: async () =>
    (await import('@/screens/Irrigation/valves/ValvesSettingsListScreen')).ValvesSettingsListScreen,
  IrrigationSummary: async () =>
    (await import('@/screens/Irrigation/zones/IrrigationSummaryScreen')).IrrigationSummaryScreen,
  IrrigationName: async () => (await import('@/screens/Irrigation/zones/IrrigationNameScreen')).IrrigationNameScreen,
  SingleInputEdit: async () => (await import('@/ui/forms/screens/SingleInputEditScreen')).SingleInputEditScreen,
  // Onboarding and farm administration
  Profile: async () => (await import('@/screens/Profile/ProfileScreen')).ProfileScreen,
  PersonalInformation: async () =>
    (await import('@/screens/Profile/personal/PersonalInformationScreen')).PersonalInformationScreen,
  InviteMember: async () => (await import('@/screens/Members/invitation/InviteMemberScreen')).InviteMemberScreen,
  InviteMemberModal: async () => (await import('@/screens/Members/invitation/InviteMemberScreen')).InviteMemberScreen,
  CompleteMemberInvitation: async () =>
    (await import('@/screens/Members/invitation/CompleteMemberInvitationScreen')).CompleteMemberInvitationScreen,
  CompleteMemberInvitationModal: async () =>
    (await import('@/screens/Members/invitation/CompleteMemberInvitationScreen')).CompleteMemberInvitationScreen,
  EditMemberModal: async () => (await import('@/screens/Members/details/EditMemberScreen')).EditMemberScreen,
  EditAdvisorAccessModal: async () => (await import('@/screens/Members/details/EditMemberScreen')).EditMemberScreen,
  ManageMembers: async () => (await import('@/screens/Members/list/ManageMembersScreen')).ManageMembersScreen,
  LocationSettings: async () => (await import('@/screens/FarmSettings/LocationSettingsScreen')).LocationSettingsScreen,
  CreateLocation: async () =>
    (await import('@/screens/FarmSettings/farmForm/CreateLocationScreen')).CreateLocationScreen,
  OnboardingNameInput: async () => (await import('@/screens/Onboarding/OnboardingNameInput')).OnboardingNameInput,
  CountryPicker: async () => (await import('@/screens/Onboarding/CountryPickerScreen')).CountryPickerScreen,
  FarmNameInput: async () => (await import('@/screens/Onboarding/FarmNameInputScreen')).FarmNameInputScreen,
  AiCreateField: async () => (await import('@/screens/Onboarding/AiCreateFieldScreen')).AiCreateFieldScreen,
  // Regional registries and data sharing
  ImportReaEquipment: async () =>
    (await import('@/screens/Registries/machines/ImportReaEquipmentScreen')).ImportReaEquipmentScreen,
  DataSharingSettings: async () =>
    (await import('@/screens/DataSharing/DataSharingSettingsScreen')).DataSharingSettingsScreen,
  EnterpriseCompanyMembersControl: async () =>
    (await import('@/screens/DataSharing/EnterpriseCompanyMembersControlScreen')).EnterpriseCompanyMembersControlScreen,
  EnterpriseHubInvitation: async () =>
    (await import('@/screens/DataSharing/invitation/EnterpriseHubInvitationScreen')).EnterpriseHubInvitationScreen,
  AcceptDataSharing: async () =>
    (await import('@/screens/DataSharing/AcceptDataSharingScreen')).AcceptDataSharingScreen,
  EditDataSharing: async () => (await import('@/screens/DataSharing/EditDataSharingScreen')).EditDataSharingScreen,
  DataSharingHelper: async () =>
    (await import('@/screens/DataSharing/DataSharingHelperScreen')).DataSharingHelperScreen,
  SelectReaRegion: async () => (await import('@/screens/Registries/spain/SelectReaRegionScreen')).SelectReaRegionScreen,
  CreateLocationSpain: async () =>
    (await import('@/screens/Registries/spain/CreateLocationSpainScreen')).CreateLocationSpainScreen,
  ImportFromRea: async () => (await import('@/screens/Registries/spain/ImportFromReaScreen')).ImportFromReaScreen,
  ImportFromReaError: async () => (await import('@/screens/Registries/spain/errorPages')).ImportFromReaErrorScreen,
  ImportFromReaErrorCastillaLeon: async () =>
    (await import('@/screens/Registries/spain/errorPages')).ImportFromReaErrorCastillaLeonScreen,
  ImportReaFarm: async () => (await import('@/screens/Registries/spain/ImportReaFarmScreen')).ImportReaFarmScreen,
  SelectReaRoleMember: async () =>
    (await import('@/screens/Registries/people/SelectReaRoleMemberScreen')).SelectReaRoleMemberScreen,
  SaveReaMember: async () => (await import('@/screens/Registries/people/SaveReaMemberScreen')).SaveReaMemberScreen,
  GovernmentCauses: async () =>
    (await import('@/screens/Registries/causes/GovernmentCausesScreen')).GovernmentCausesScreen,
  EnterReaFarmName: async () =>
    (await import('@/screens/Registries/spain/EnterReaFarmNameScreen')).EnterReaFarmNameScreen,
  CreateLocationSwitzerland: async () =>
    (await import('@/screens/Registries/switzerland/CreateLocationSwitzerlandScreen')).CreateLocationSwitzerlandScreen,
  ImportFromSwiss: async () =>
    (await import('@/screens/Registries/switzerland/ImportFromSwissScreen')).ImportFromSwissScreen,
  ImportFromSwissError: async () =>
    (await import('@/screens/Registries/switzerland/ImportFromSwissErrorScreen')).ImportFromSwissErrorScreen,
  ImportSwissFarm: async () =>
    (await import('@/screens/Registries/switzerland/ImportSwissFarmScreen')).ImportSwissFarmScreen,
  EnterSwissFarmName: async () =>
    (await import('@/screens/Registries/switzerland/EnterSwissFarmNameScreen')).EnterSwissFarmNameScreen,
  AuthCastillaLeon: async () =>
    (await import('@/screens/Registries/spain/AuthCastillaLeonScreen')).AuthCastillaLeonScreen,
  // Report requests
  Reports: async () => (await import('@/screens/Reports/ReportsScreen')).ReportsScreen,
  ReportTreatments: async () => (await import('@/screens/Reports/ReportTreatmentsScreen')).ReportTreatmentsScreen,
  ReportHarvestVarieties: async () =>
    (await import('@/screens/Reports/ReportHarvestVarietiesScreen')).ReportHarvestVarietiesScreen,
  ReportHarvestQuality: async () =>
    (await import('@/screens/Reports/ReportHarvestQualityScreen')).ReportHarvestQualityScreen,
  SelectReportType: async () => (await import('@/screens/Reports/SelectReportTypeScreen')).SelectReportTypeScreen,
  ReportSummary: async () => (await import('@/screens/Reports/ReportSummaryScreen')).ReportSummaryScreen,
  CreateReport: async () => (await import('@/screens/Reports/CreateReportScreen')).CreateReportScreen,
};

/** The same for the tabs of "Main". A tab's screen is built anew for each farm: it needs no care when that changes. */
export const tabScreens: { [Name in TabName]: () => Promise<ComponentType<TabScreenProps<Name>>> } = {
  Fields: atHand(FieldsScreen), // most starts show it first
  Jobs: async () => (await import('@/screens/Jobs/JobsScreen')).JobsScreen,
  CuadernoDashboard: async () =>
    (await import('@/screens/Registries/dashboard/CuadernoDashboardScreen')).CuadernoDashboardScreen,
  Harvest: async () => (await import('@/screens/Harvest/list/HarvestScreen')).HarvestScreen,
  Notes: async () => (await import('@/screens/Notes/list/NotesScreen')).NotesScreen,
  ProductInventory: async () =>
    (await import('@/screens/ProductInventory/list/ProductInventoryScreen')).ProductInventoryScreen,
  Hours: async () => (await import('@/screens/Hours/list/HoursScreen')).HoursScreen,
  Sales: async () => (await import('@/screens/Sales/list/SalesScreen')).SalesScreen,
  Storage: async () => (await import('@/screens/Storage/list/InventoryScreen')).InventoryScreen,
};
