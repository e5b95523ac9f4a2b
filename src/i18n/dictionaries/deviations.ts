import type { AppLocale } from '../locales';
import type { Deviations } from './findFaults';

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
  },
  bg: { isAlphabetical: true },
  ro: {
    isAlphabetical: true,
    ownTexts: ['jobs.intro.crewDescription'],
    builtOtherwise: ['jobs.jobSummary.title'],
  },
  vi: { isAlphabetical: true },
};
