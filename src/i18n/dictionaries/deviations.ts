import type { AppLocale } from '../locales';
import type { Deviations } from './findFaults';

/** What Russian, Bulgarian, Romanian and Vietnamese all leave out. */
const SHARED_GAPS = [
  'fields.createField',
  'fields.timeline.tabs.profit',
  'fields.meta.fieldId',
  'fields.meta.types.GREEN_HOUSE_DESCRIPTION',
  'fields.meta.types.FIELD_DESCRIPTION',
  'fields.meta.types.ROWS_DESCRIPTION',
  'fields.meta.types.ECO_ZONE_DESCRIPTION',
  'fields.meta.canopyHeight',
  'fields.meta.leafWallArea',
  'fields.meta.leafWallAreaHint',
  'fields.meta.leafWallAreaModal',
  'fields.meta.fieldLayout',
  'fields.meta.varietiesUnbalancedWarning',
];

/** What Romanian and Vietnamese leave out. */
const LATE_GAPS = [
  ...SHARED_GAPS,
  'filters.irrigationZone',
  'filters.jobType.placeholder',
  'harvest.countingUnit.PIECES',
  'harvest.emptyState',
  'harvest.harvestSummary.pieces',
  'harvest.printHarvest',
  'harvest.registerHarvest.piecesCount',
  'harvest.registerHarvest.piecesHint',
];

/** Where a language differs from the English dictionary on purpose. */
export const deviations: Partial<Record<AppLocale, Deviations>> = {
  de: {
    builtOtherwise: [
      'onboarding.countryPicker.titleEnd',
      'treatments.newTreatmentsAndProducts.addNewProduct.companyUpdateTextEnd',
      'switzerland.somethingWrong.helperTextStart',
    ],
  },
  ru: {
    isAlphabetical: true,
    builtOtherwise: [
      'countables.batches.one',
      'countables.boxes.one',
      'countables.entries.one',
      'countables.fields.one',
      'countables.locations.one',
      'countables.logs.one',
      'countables.members.one',
      'jobs.jobSummary.selectedFields.one',
    ],
    missing: [
      ...SHARED_GAPS,
      'errors.createPlantProtectionCertificate',
      'errors.updatePlantProtectionCertificate',
      'errors.importReaMembers',
      'filters.jobType.placeholder',
      'filters.date',
      'filters.jobStatuses',
      'filters.irrigationZone',
      'fields.meta.types.ROWS',
      'fields.meta.types.ECO_ZONE',
      'fields.meta.description.ECO_ZONE',
    ],
  },
  bg: {
    isAlphabetical: true,
    missing: [...SHARED_GAPS],
  },
  ro: {
    isAlphabetical: true,
    ownTexts: ['jobs.intro.crewDescription'],
    builtOtherwise: ['jobs.jobSummary.title'],
    missing: [
      ...LATE_GAPS,
      'inventoryMovement.currentStock',
      'inventoryMovement.disposeDate',
      'inventoryMovement.disposeDetails',
      'inventoryMovement.farmCurrencyModal',
      'inventoryMovement.firstPurchaseTitle',
      'inventoryMovement.inputs.amount',
      'inventoryMovement.inputs.date.DISPOSE',
      'inventoryMovement.inputs.date.PURCHASE',
      'inventoryMovement.inputs.date.RECOUNT',
      'inventoryMovement.inputs.numberOfPackages',
      'inventoryMovement.inputs.packagePrice.addPriceHint',
      'inventoryMovement.notPurchasedProduct',
      'inventoryMovement.plannedJobs',
      'inventoryMovement.productInventoryForecast',
      'inventoryMovement.purchaseDate',
      'inventoryMovement.purchaseDetails',
      'inventoryMovement.recountAmountText',
      'inventoryMovement.recountDate',
      'inventoryMovement.recountDetails',
      'irrigation',
      'jobs.configureJobType.sowPlantDisabledWarning',
      'jobs.irrigationJobComplete',
      'jobs.irrigationJobDetails',
      'jobs.irrigationJobMembers',
      'jobs.irrigationJobSummary',
      'jobs.irrigationJobTreatments',
      'jobs.irrigationJobZonesDuration',
      'jobs.selectField.subtitleIrrigation',
      'jobs.selectIrrigationZone',
      'jobs.sowPlant',
    ],
  },
  vi: { isAlphabetical: true, missing: LATE_GAPS },
};
