/**
 * The server's enumerations. Members are read as `JobTypeEnum.Spraying`; the values go to the server as they stand.
 * Screens that offer all members show them in this order: `Object.values(CauseTypeEnum)`.
 */

export const JobTypeEnum = {
  Spraying: 'SPRAYING',
  Fertilizer: 'FERTILIZER',
  IrrigateFertigate: 'IRRIGATE_FERTIGATE',
  Fertigate: 'FERTIGATE',
  Harvest: 'HARVEST',
  MultiLocation: 'MULTI_LOCATION',
  Custom: 'CUSTOM',
  SowPlant: 'SOW_PLANT',
} as const;
export type JobTypeEnum = (typeof JobTypeEnum)[keyof typeof JobTypeEnum];

export const JobStatusEnum = {
  NotStarted: 'NOT_STARTED',
  InProgress: 'IN_PROGRESS',
  Paused: 'PAUSED',
  Completed: 'COMPLETED',
  Canceled: 'CANCELED',
  Draft: 'DRAFT',
} as const;
export type JobStatusEnum = (typeof JobStatusEnum)[keyof typeof JobStatusEnum];

export const JobReviewStatusEnum = {
  Pending: 'PENDING',
  Approved: 'APPROVED',
  ChangesRequested: 'CHANGES_REQUESTED',
} as const;
export type JobReviewStatusEnum = (typeof JobReviewStatusEnum)[keyof typeof JobReviewStatusEnum];

export const JobRunStatusEnum = {
  New: 'NEW',
  Running: 'RUNNING',
  Paused: 'PAUSED',
  Completed: 'COMPLETED',
} as const;
export type JobRunStatusEnum = (typeof JobRunStatusEnum)[keyof typeof JobRunStatusEnum];

export const SowUnitEnum = {
  Plants: 'PLANTS',
  KgPerHectare: 'KG_PER_HECTARE',
  LbsPerAcre: 'LBS_PER_ACRE',
} as const;
export type SowUnitEnum = (typeof SowUnitEnum)[keyof typeof SowUnitEnum];

export const SafetyChecklistItemTypeEnum = {
  ProductLabelsRead: 'PRODUCT_LABELS_READ',
  PersonalProtectionEquipmentUsed: 'PERSONAL_PROTECTION_EQUIPMENT_USED',
} as const;
export type SafetyChecklistItemTypeEnum =
  (typeof SafetyChecklistItemTypeEnum)[keyof typeof SafetyChecklistItemTypeEnum];

export const JobTreatmentEnum = {
  Insects: 'INSECTS',
  Diseases: 'DISEASES',
  Weeds: 'WEEDS',
  Nutrition: 'NUTRITION',
  Thinning: 'THINNING',
  Other: 'OTHER',
} as const;
export type JobTreatmentEnum = (typeof JobTreatmentEnum)[keyof typeof JobTreatmentEnum];

export const ConsumptionUnit = {
  Kilogram: 'KILOGRAM',
  Liter: 'LITER',
  CubicMeter: 'CUBIC_METER',
  Pieces: 'PIECES',
} as const;
export type ConsumptionUnit = (typeof ConsumptionUnit)[keyof typeof ConsumptionUnit];

export const AccountRoleEnum = {
  Farmer: 'FARMER',
  Driver: 'DRIVER',
  Advisor: 'ADVISOR',
  Manager: 'MANAGER',
  Admin: 'ADMIN',
} as const;
export type AccountRoleEnum = (typeof AccountRoleEnum)[keyof typeof AccountRoleEnum];

export const SiexAccountRoleEnum = {
  Manager: 'MANAGER',
  Advisor: 'ADVISOR',
  Driver: 'DRIVER',
} as const;
export type SiexAccountRoleEnum = (typeof SiexAccountRoleEnum)[keyof typeof SiexAccountRoleEnum];

export const AccountExternalSourceEnum = {
  REA: 'REA',
} as const;
export type AccountExternalSourceEnum = (typeof AccountExternalSourceEnum)[keyof typeof AccountExternalSourceEnum];

export const LocationTypeEnum = {
  SIEX: 'SIEX',
  Global: 'GLOBAL',
  SWISS: 'SWISS',
  GERMAN: 'GERMAN',
} as const;
export type LocationTypeEnum = (typeof LocationTypeEnum)[keyof typeof LocationTypeEnum];

export const AreaUnitEnum = {
  Acres: 'ACRES',
  SquareMeters: 'SQUARE_METERS',
  Decares: 'DECARE',
  Hectares: 'HECTARE',
} as const;
export type AreaUnitEnum = (typeof AreaUnitEnum)[keyof typeof AreaUnitEnum];

export const ProductionMethodEnum = {
  Conventional: 'CONVENTIONAL',
  IPM: 'IPM',
  Organic: 'ORGANIC',
} as const;
export type ProductionMethodEnum = (typeof ProductionMethodEnum)[keyof typeof ProductionMethodEnum];

export const FieldTypeEnum = {
  GreenHouse: 'GREEN_HOUSE',
  Field: 'FIELD',
  Rows: 'ROWS',
  EcoZone: 'ECO_ZONE',
} as const;
export type FieldTypeEnum = (typeof FieldTypeEnum)[keyof typeof FieldTypeEnum];

export const EnterpriseLocationStatusEnum = {
  Pending: 'PENDING',
  Active: 'ACTIVE',
  Deactivated: 'DEACTIVATED',
  Declined: 'DECLINED',
} as const;
export type EnterpriseLocationStatusEnum =
  (typeof EnterpriseLocationStatusEnum)[keyof typeof EnterpriseLocationStatusEnum];

export const CountryCodeEnum = {
  DE: 'DE',
  ES: 'ES',
  CH: 'CH',
  AT: 'AT',
  AU: 'AU',
  IT: 'IT',
  US: 'US',
  CA: 'CA',
  GB: 'GB',
} as const;
export type CountryCodeEnum = (typeof CountryCodeEnum)[keyof typeof CountryCodeEnum];

export const DeviceTypeEnum = {
  iOS: 'IOS',
  Android: 'ANDROID',
  Web: 'WEB',
} as const;
export type DeviceTypeEnum = (typeof DeviceTypeEnum)[keyof typeof DeviceTypeEnum];

export const FieldNoteCategoryEnum = {
  PetsAndDiseases: 'PESTS_AND_DISEASES',
  GrowthDevelopment: 'GROWTH_DEVELOPMENT',
  SoilSamples: 'SOIL_SAMPLES',
  Trapping: 'TRAPPING',
  Estimate: 'ESTIMATE',
  Other: 'OTHER',
} as const;
export type FieldNoteCategoryEnum = (typeof FieldNoteCategoryEnum)[keyof typeof FieldNoteCategoryEnum];

export const MonitoringTypeEnum = {
  Estimate: 'ESTIMATE',
  Trapping: 'TRAPPING',
} as const;
export type MonitoringTypeEnum = (typeof MonitoringTypeEnum)[keyof typeof MonitoringTypeEnum];

export const CauseTypeEnum = {
  Weeds: 'WEEDS',
  Disease: 'DISEASE',
  Pest: 'PEST',
  Thinning: 'THINNING',
  Nutrition: 'NUTRITION',
  Other: 'OTHER',
} as const;
export type CauseTypeEnum = (typeof CauseTypeEnum)[keyof typeof CauseTypeEnum];

export const CauseDiscriminatorEnum = {
  Location: 'LOCATION',
  Account: 'ACCOUNT',
} as const;
export type CauseDiscriminatorEnum = (typeof CauseDiscriminatorEnum)[keyof typeof CauseDiscriminatorEnum];

export const AiAdviceTypeEnum = {
  IDENTIFY_CROP_VARIETY: 'IDENTIFY_CROP_VARIETY',
  PESTS_AND_DISEASES: 'PESTS_AND_DISEASES',
  ESTIMATED_YIELD: 'ESTIMATED_YIELD',
  CHEALTHCHECK: 'PESTS_AND_DISEASES',
} as const;
export type AiAdviceTypeEnum = (typeof AiAdviceTypeEnum)[keyof typeof AiAdviceTypeEnum];

export const ProductTypeEnum = {
  Adjuvant: 'ADJUVANT',
  Fertilizer: 'FERTILIZER',
  Fungicide: 'FUNGICIDE',
  Herbicide: 'HERBICIDE',
  Insecticide: 'INSECTICIDE',
  Nematicide: 'NEMATICIDE',
  Other: 'OTHER',
  PlantGrowthRegulator: 'PLANT_GROWTH_REGULATOR',
  PostHarvest: 'POST_HARVEST',
} as const;
export type ProductTypeEnum = (typeof ProductTypeEnum)[keyof typeof ProductTypeEnum];

export const ProductDiscriminatorEnum = {
  Location: 'LOCATION',
  Account: 'ACCOUNT',
  Government: 'GOVERNMENT',
} as const;
export type ProductDiscriminatorEnum = (typeof ProductDiscriminatorEnum)[keyof typeof ProductDiscriminatorEnum];

export const ProductTreatmentTimeEnum = {
  day: 'DAY',
  night: 'NIGHT',
  any: 'ANY',
} as const;
export type ProductTreatmentTimeEnum = (typeof ProductTreatmentTimeEnum)[keyof typeof ProductTreatmentTimeEnum];

export const TreatmentLibraryLocationStatus = {
  Active: 'ACTIVE',
  Revoked: 'REVOKED',
} as const;
export type TreatmentLibraryLocationStatus =
  (typeof TreatmentLibraryLocationStatus)[keyof typeof TreatmentLibraryLocationStatus];

export const PlantMilestoneTypeEnum = {
  HibernationEnd: 'HIBERNATION_END',
  GrowthStart: 'GROWTH_START',
  BudBurst: 'BUDBURST',
  LeafOut: 'LEAF_OUT',
  Flowering: 'FLOWERING',
  FruitRipening: 'FRUIT_RIPENING',
  LeafColoration: 'LEAF_COLORATION',
  LeafFall: 'LEAF_FALL',
  HibernationStart: 'HIBERNATION_START',
} as const;
export type PlantMilestoneTypeEnum = (typeof PlantMilestoneTypeEnum)[keyof typeof PlantMilestoneTypeEnum];

export const GhsSignalWordEnum = {
  Danger: 'DANGER',
  Warning: 'WARNING',
} as const;
export type GhsSignalWordEnum = (typeof GhsSignalWordEnum)[keyof typeof GhsSignalWordEnum];

export const FertilizerElementEnum = {
  Boro: 'BORO',
  Cadmium: 'CADMIUM',
  Calcium: 'CALCIUM',
  Cobalt: 'COBALT',
  Copper: 'COPPER',
  Iron: 'IRON',
  Lead: 'LEAD',
  Magnesium: 'MAGNESIUM',
  Manganese: 'MANGANESE',
  Mercury: 'MERCURY',
  Molybdenum: 'MOLYBDENUM',
  Nickel: 'NICKEL',
  Nitrogen: 'NITROGEN',
  Phosphate: 'PHOSPHATE',
  Potassium: 'POTASSIUM',
  Sulfur: 'SULFUR',
  TotalChromium: 'TOTAL_CHROMIUM',
  Zinc: 'ZINC',
} as const;
export type FertilizerElementEnum = (typeof FertilizerElementEnum)[keyof typeof FertilizerElementEnum];

export const EquipmentTypeEnum = {
  SprayTank: 'SPRAY_TANK',
  FertilizerSpreader: 'FERTILIZER_SPREADER',
  Other: 'OTHER',
} as const;
export type EquipmentTypeEnum = (typeof EquipmentTypeEnum)[keyof typeof EquipmentTypeEnum];

export const EquipmentRateUnitEnum = {
  GALLON_PER_ACRE: 'GALLON_PER_ACRE',
  KILOGRAM_PER_HECTARE: 'KILOGRAM_PER_HECTARE',
  POUND_PER_ACRE: 'POUND_PER_ACRE',
  LITER_PER_HECTARE: 'LITER_PER_HECTARE',
} as const;
export type EquipmentRateUnitEnum = (typeof EquipmentRateUnitEnum)[keyof typeof EquipmentRateUnitEnum];

export const EquipmentTankSizeUnitEnum = {
  GALLON: 'GALLON',
  LITER: 'LITER',
  POUND: 'POUND',
  KILOGRAM: 'KILOGRAM',
} as const;
export type EquipmentTankSizeUnitEnum = (typeof EquipmentTankSizeUnitEnum)[keyof typeof EquipmentTankSizeUnitEnum];

export const IrrigationSystemEnum = {
  Drip: 'DRIP',
  Boom: 'BOOM',
  Pivot: 'PIVOT',
  Sprinkler: 'SPRINKLER',
  Reel: 'REEL',
} as const;
export type IrrigationSystemEnum = (typeof IrrigationSystemEnum)[keyof typeof IrrigationSystemEnum];

export const FlowRateUnitEnum = {
  LITER_PER_HOUR: 'LITER_PER_HOUR',
  GALLON_PER_HOUR: 'GALLON_PER_HOUR',
} as const;
export type FlowRateUnitEnum = (typeof FlowRateUnitEnum)[keyof typeof FlowRateUnitEnum];

export const ComplianceUnitEnum = {
  KgPerHa: 'KG_PER_HA',
  LPerHa: 'L_PER_HA',
} as const;
export type ComplianceUnitEnum = (typeof ComplianceUnitEnum)[keyof typeof ComplianceUnitEnum];

export const ProductUnitEnum = {
  GramPerSquareMeter: 'GRAM_PER_SQUARE_METER',
  GramPerThousandSquareMeters: 'GRAM_PER_1000_SQUARE_METER',
  LiterPerSquareMeter: 'LITER_PER_SQUARE_METER',
  LiterPerThousandSquareMeters: 'LITER_PER_1000_SQUARE_METER',
  MilliliterPerThousandSquareMeters: 'MILLILITER_PER_1000_SQUARE_METER',
  GramPerHectare: 'GRAM_PER_HECTARE',
  MilliliterPerHectare: 'MILLILITER_PER_HECTARE',
  GramPerLiterWater: 'GRAM_PER_LITER_WATER',
  LiterPerLiterWater: 'LITER_PER_LITER_WATER',
  GramPerHundredLitersWater: 'GRAM_PER_100_LITER',
  MilliliterPerHundredLitersWater: 'MILLILITER_PER_100_LITER',
  KilogramPerThousandLiterWater: 'KILOGRAM_PER_1000_LITER_WATER',
  LiterPerThousandLiterWater: 'LITER_PER_1000_LITER_WATER',
  KilogramPerHectare: 'KILOGRAM_PER_HECTARE',
  LiterPerHectare: 'LITER_PER_HECTARE',
  CubicMeterPerHectare: 'CUBIC_METER_PER_HECTARE',
  PiecesPerHectare: 'PIECES_PER_HECTARE',
  TonPerHectare: 'TON_PER_HECTARE',
  PoundPerAcre: 'POUND_PER_ACRE',
  OuncePerAcre: 'OUNCE_PER_ACRE',
  GallonPerAcre: 'GALLON_PER_ACRE',
  PiecesPerAcre: 'PIECES_PER_ACRE',
  GramPerPlant: 'GRAM_PER_PLANT',
  MilliliterPerPlant: 'MILLILITER_PER_PLANT',
  OuncePerPlant: 'OUNCE_PER_PLANT',
  FluidOuncePerPlant: 'FLUID_OUNCE_PER_PLANT',
  FluidOuncePerAcre: 'FLUID_OUNCE_PER_ACRE',
  KilogramPerMeterCanopyHeight: 'KILOGRAM_PER_HECTARE_AND_METER_CROWN_HEIGHT',
  LiterPerMeterCanopyHeight: 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT',
  KilogramPerTenThousandMeterLWA: 'KILOGRAM_PER_10000_SQUARE_METER_LWA',
  LiterPerTenThousandMeterLWA: 'LITER_PER_10000_SQUARE_METER_LWA',
} as const;
export type ProductUnitEnum = (typeof ProductUnitEnum)[keyof typeof ProductUnitEnum];

export const HarvestCountingUnitEnum = {
  Boxes: 'BOXES',
  Weight: 'WEIGHT',
  Pieces: 'PIECES',
} as const;
export type HarvestCountingUnitEnum = (typeof HarvestCountingUnitEnum)[keyof typeof HarvestCountingUnitEnum];

export const HarvestUnitEnum = {
  Kilogram: 'KILOGRAM',
  Pound: 'POUND',
} as const;
export type HarvestUnitEnum = (typeof HarvestUnitEnum)[keyof typeof HarvestUnitEnum];

export const HarvestBatchStatusEnum = {
  PreparedForSale: 'PREPARED_FOR_SALE',
  Returned: 'RETURNED',
} as const;
export type HarvestBatchStatusEnum = (typeof HarvestBatchStatusEnum)[keyof typeof HarvestBatchStatusEnum];

export const SaleStatusEnum = {
  Completed: 'COMPLETED',
  Returned: 'RETURNED',
  Canceled: 'CANCELED',
} as const;
export type SaleStatusEnum = (typeof SaleStatusEnum)[keyof typeof SaleStatusEnum];

export const BatchAllocationEnum = {
  Fifo: 'FIRST_IN_FIRST_OUT',
  Lifo: 'LAST_IN_FIRST_OUT',
  Manual: 'MANUAL',
} as const;
export type BatchAllocationEnum = (typeof BatchAllocationEnum)[keyof typeof BatchAllocationEnum];

export const InventoryMovementTypeEnum = {
  Purchase: 'PURCHASE',
  Recount: 'RECOUNT',
  Dispose: 'DISPOSE',
  Consumption: 'CONSUMPTION',
} as const;
export type InventoryMovementTypeEnum = (typeof InventoryMovementTypeEnum)[keyof typeof InventoryMovementTypeEnum];

export const StockUnit = {
  Gram: 'GRAM',
  Kilogram: 'KILOGRAM',
  Pound: 'POUND',
  Milliliter: 'MILLILITER',
  Liter: 'LITER',
  ImperialGallon: 'IMPERIAL_GALLON',
  USGallon: 'US_GALLON',
  Ounce: 'OUNCE',
  ImperialFluidOunce: 'IMPERIAL_FLUID_OUNCE',
  USFluidOunce: 'US_FLUID_OUNCE',
  CubicMeter: 'CUBIC_METER',
  Pieces: 'PIECES',
} as const;
export type StockUnit = (typeof StockUnit)[keyof typeof StockUnit];

export const SortDirectionEnum = {
  Asc: 'ASC',
  Desc: 'DESC',
} as const;
export type SortDirectionEnum = (typeof SortDirectionEnum)[keyof typeof SortDirectionEnum];

export const StatsCardPeriodEnum = {
  today: 'TODAY',
  currentWeek: 'CURRENT_WEEK',
  currentMonth: 'CURRENT_MONTH',
  currentSeason: 'CURRENT_SEASON',
} as const;
export type StatsCardPeriodEnum = (typeof StatsCardPeriodEnum)[keyof typeof StatsCardPeriodEnum];

export const StatsCardTypeEnum = {
  jobsCount: 'JOBS_COUNT',
  harvestWeight: 'HARVEST_WEIGHT',
  fieldNotesCount: 'FIELD_NOTES_COUNT',
  timesheetHours: 'TIMESHEET_HOURS',
} as const;
export type StatsCardTypeEnum = (typeof StatsCardTypeEnum)[keyof typeof StatsCardTypeEnum];

/** The makers of weather stations that a farm can be connected to */
export const WeatherStationTypeEnum = {
  WeatherLink: 'WEATHER_LINK',
  Sencrop: 'SENCROP',
  Metos: 'METOS',
} as const;
export type WeatherStationTypeEnum = (typeof WeatherStationTypeEnum)[keyof typeof WeatherStationTypeEnum];

export const WeatherStationUnit = {
  FAHRENHEIT: 'FAHRENHEIT',
  MILES_PER_HOUR: 'MILES_PER_HOUR',
  MILLIMETERS: 'MILLIMETERS',
  CENTIBARS: 'CENTIBARS',
  INCHES_OF_MERCURY: 'INCHES_OF_MERCURY',
} as const;
export type WeatherStationUnit = (typeof WeatherStationUnit)[keyof typeof WeatherStationUnit];
