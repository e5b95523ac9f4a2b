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
};
