/**
 * Supplies the English wording for the Swiss setup: importing a farm, correcting its fields and
 * finishing the first steps. Several sentences are stored in pieces so that one part can be styled
 * or linked. The helper note reads in the order helperTextStart, helperTextBold, helperTextEnd,
 * giving 'it takes until 07:30 AM next day for your data to be available', which is not the order
 * of the keys. In possibleErrors, companyId and personalId are completed by isCorrect, with the
 * space between them added by the caller. Subtitle and continueButton are missing from some steps,
 * such as SPRAY_JOB and REPORT, so both must be treated as optional.
 */
export const switzerland = {
  location: {
    headerTitle: 'Add farm',
    title: 'Import your farm',
    description:
      'Save time setting up your farm in Tillora.\nSimply import your fields and other farm data from aGate and AGIS.',
    importButton: 'Import my farm',
    createFarmButton: 'Create on my own',
  },
  connectToCH: {
    title: 'Import your farm',
    description: 'Enter your email for CH-Login and have your farm registration number ready.',
    personalIdInputPlaceholder: 'Cantonal personal ID',
    companyIdInputPlaceholder: 'Cantonal farm ID (KT_ID_B)',
    companyIdInputHelper: 'E.g. BEB123456',
    emailInputPlaceholder: 'Email in Agate',
    importFarmButton: 'Import my farms',
    helperText: 'Find the cantonal farm identification number (KT_ID_B) in "Meine Agrardatenfreigabe"',
  },
  somethingWrong: {
    title: 'Sorry, something went wrong',
    description: 'Please check the following:',
    possibleErrors: {
      access: 'You have given Tillora access to your farm in ',
      companyId: 'Your farm ID',
      personalId: 'Your personal ID',
      isCorrect: 'is correct',
      email: 'is registered as your email with CH-Login',
      link: {
        title: 'Meine Agrardatenfreigabe',
        url: 'https://www.agate.ch',
      },
    },
    tryAgain: 'Try again',
    contactSupport: 'Contact support',
    helperTextStart: 'Note: After you have given Tillora access in “Meine Agrardatenfreigabe” it takes ',
    helperTextEnd: ' for your data to be available. In that case, please check back tomorrow.',
    helperTextBold: 'until 07:30 AM next day',
  },
  importFarms: {
    headerTitle: 'Select farm',
    title: 'Farms',
    importButton: 'Add my farm',
    companyId: 'Company ID:',
  },
  importStepsSummary: {
    steps: {
      IMPORT_FIELDS: {
        stepName: 'Fields imported',
        title: 'Welcome to Tillora',
        subtitle: 'You have successfully imported your fields! Follow these steps to start using Tillora',
      },
      MODIFY_FIELDS: {
        stepName: 'Modify fields',
        title: 'All fields updated',
        subtitle: 'Nicely done, all fields are updated. Follow these steps to finish your setup.',
        continueButton: 'Continue',
      },
      SPRAY_JOB: {
        stepName: 'Record spray job',
        title: 'Well done!',
      },
      MEMBERS: {
        stepName: 'Invite members',
        title: 'Well done!',
        subtitle: 'You can start collaborating with your team in the app now.',
        continueButton: 'Got it!',
      },
      REPORT: {
        stepName: 'Download Report',
        title: 'Well done!',
      },
    },
  },
  modifyFields: {
    nextStepButton: {
      title: 'Next step',
      subtitle: 'Record your first spray job',
    },
  },
};
