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
    description: 'Description',
    importButton: 'Import from REA',
    createFarmButton: 'Create on my own',
    helperText: 'Helper text',
  },
  connectToRea: {
    title: 'Connect to REA',
    description: 'Enter your personal NIF to select the farm you want to add to Tillora.',
    selectRegionDescription: 'Select your Autonomous Community to continue',
    textInputPlaceholder: 'NIF',
    importFarmButton: 'Import my farms',
    selectRegion: 'Select region',
    selectRegionHelperText: 'Select region helper text',
  },
  somethingWrong: {
    title: ' Your farm data is being imported from REA.',
    description: 'Within 48 hours, return to Tillora app and you’ll find:',
    offBounderies: 'Your official field boundaries',
    crops: 'Your crops',
    details: 'Details',
    contactSupport: 'Contact support',
    contacttTel: 'Contactt tel',
    contactUs: '👉 Chat with Tillora on WhatsApp:',
    tel: 'Tel',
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
    headerTitle: 'Header title',
    subTitle: 'Sub title',
    description: 'Description',
    importButton: 'Import button',
    skipButton: 'Skip button',
    emptyPlaceholder: 'Empty placeholder',
    noEmail: 'To invite a member, please add an email address to the member in REA.',
  },
  importReaEquipment: {
    title: 'Add equipment',
    addButton: 'Add button',
    myEquipment: 'My equipment',
    subtitle: 'Set up your farm equipment to use with spray jobs, fertilizer treatments and more.',
  },
  raeEquipment: {
    title: 'REA equipment',
    equipment: 'ROMA: {{value}}',
  },
  selectEquipmentType: {
    title: 'Select equipment type',
    description: 'Description',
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
    nif: 'Nif',
    personalIdentificationCode: 'Personal identification code',
    otp: 'Otp',
    linkDescription: 'How to obtain the CPI and/or OTP?',
    error: 'Incorrect user, password or OTP code',
    link: 'Link',
    btn: {
      cancel: 'Cancel',
      enter: 'Log in',
    },
  },
};
