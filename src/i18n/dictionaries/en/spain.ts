/*
 * Supplies the English wording for the Spanish setup: importing a farm, its members and equipment
 * from REA, and reporting jobs to the Cuaderno Digital. The text follows the import path, from the
 * choice between importing and creating a farm, through region and NIF entry, to farm and member
 * selection. Castilla y Leon has its own login text and its own message for when no farms are
 * found. Spanish terms such as REA, NIF and Cuaderno Digital stay untranslated because they name
 * official registers and documents. The support number is imported so that it is kept in one
 * place.
 */
import { SUPPORT_CHAT_NUMBER } from '@/platform/settings/contact';

/**
 * Two kinds of substitution are mixed here. The tel string is a template literal, so
 * SUPPORT_CHAT_NUMBER is built in once when the module loads, whereas double braces stay in the
 * text until it is displayed: value 5 turns fieldReaGdc into 'DGC: 5'. The text under
 * somethingWrong describes an import still in progress, and its 48 hour limit appears in both
 * description and details, so the two must change together. In authCastillaYLeon, link is an
 * address to open and not text to translate. The helperText under location warns that a farm
 * created by hand cannot send its Cuaderno Digital.
 */
export const spain = {
  labels: {
    REA: 'REA',
    cuadernoDigital: 'Cuaderno Digital',
    cuaderno: 'Cuaderno',
    updated: 'Updated',
    sync: 'Sync',
  },
  field: {
    fieldReaGdc: 'DGC: {{value}}',
  },
  dashboard: {
    sprayJobs: 'Spray jobs',
    fertilizer: 'Fertilizer',
    grazingTime: 'Grazing time',
    harvestVoulme: 'Harvest volume',
  },
  location: {
    headerTitle: 'Add farm',
    title: 'Looking to get ready for Cuaderno Digital?',
    description:
      'Import your farm from the REA of your Autonomous Community. It will be connected to SIEX and ready for the Cuaderno Digital.',
    importButton: 'Import from REA',
    createFarmButton: 'Create on my own',
    helperText:
      'A farm that you create on your own is not connected to SIEX, and you cannot send its Cuaderno Digital.',
  },
  connectToRea: {
    title: 'Connect to REA',
    description: 'Enter your personal NIF to select the farm you want to add to Tillora.',
    selectRegionDescription: 'Select your Autonomous Community to continue',
    textInputPlaceholder: 'NIF',
    importFarmButton: 'Import my farms',
    selectRegion: 'Select region',
    selectRegionHelperText: 'Only the Autonomous Communities that share their REA data can be selected.',
  },
  somethingWrong: {
    title: ' Your farm data is being imported from REA.',
    description: 'Within 48 hours, return to Tillora app and you’ll find:',
    offBounderies: 'Your official field boundaries',
    crops: 'Your crops',
    details: 'If your data is not there after 48 hours, contact us and we will help you.',
    contactSupport: 'Contact support',
    contacttTel: 'Call us:',
    contactUs: '👉 Chat with Tillora on WhatsApp:',
    tel: `Tap to message us: ${SUPPORT_CHAT_NUMBER}`,
  },
  somethingWrongCastillaYLeon: {
    headerTitle: 'No farms found',
    bodyDescription:
      'It does not appear that you have farms in Castilla y Leon. If this is not correct, contact Support and we will help you.',
    contactSupport: 'Contact support',
  },
  importFarm: {
    headerTitle: 'Select farm',
    title: 'Farms',
    importButton: 'Import my farm',
    reaFarm: 'REA farm id',
  },
  importMembers: {
    headerTitle: 'Import members',
    subTitle: 'REA members',
    description: 'Choose who to add to your farm.',
    importButton: 'Import members',
    skipButton: 'Skip',
    emptyPlaceholder: 'No members found in REA',
    noEmail: 'To invite a member, please add an email address to the member in REA.',
  },
  importReaEquipment: {
    title: 'Add equipment',
    addButton: 'Add equipment',
    myEquipment: 'My equipment',
    subtitle: 'Set up your farm equipment to use with spray jobs, fertilizer treatments and more.',
  },
  raeEquipment: {
    title: 'REA equipment',
    equipment: 'ROMA: {{value}}',
  },
  selectEquipmentType: {
    title: 'Select equipment type',
    description: 'What do you use this equipment for?',
    spray: {
      title: 'Sprayer',
      description: 'Used for spray application rate.',
    },
    fertilizer: {
      title: 'Fertilizer',
      description: 'Used for fertilizer applications. Set the tank size.',
    },
    other: {
      title: 'Other',
      description: 'Used for other types machinery.',
    },
  },
  members: {
    title: 'REA members',
  },
  causes: {
    searchEmptyState: 'No causes found',
  },
  jobs: {
    configureJobType: {
      title: 'Select job',
      mandatoryJobs: {
        title: 'Cuaderno Digital',
        subTitle: 'These jobs are mandatory to report to the Cuaderno Digital.',
      },
      otherJobs: {
        title: 'Other',
      },
    },
  },
  authCastillaYLeon: {
    title: 'Department of Agriculture, Livestock and Rural Development',
    nif: 'NIF',
    personalIdentificationCode: 'Personal Identification Code',
    otp: 'OTP',
    linkDescription: 'How to obtain the CPI and/or OTP?',
    error: 'Incorrect user, password or OTP code',
    link: 'https://agriculturaganaderia.jcyl.es',
    btn: {
      cancel: 'Cancel',
      enter: 'Log in',
    },
  },
};
