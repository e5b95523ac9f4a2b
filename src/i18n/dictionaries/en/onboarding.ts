export const onboarding = {
  mainText: 'Farm management made simple',
  buttons: {
    register: 'Register',
  },
  slides: {
    '0': {
      title: 'Manage your farm',
      description:
        'Map your field, manage crop applications, keep your harvest under control and monitor pests and diseases. AI insights included.',
    },
    '1': {
      title: 'Save time planning',
      description: 'Save time compiling documentation for spray, fertilizer and harvest records.',
    },
    '2': {
      title: 'Stressfree records',
      description: 'All your logs are in one place. Ready for reporting at any time.',
    },
  },
  stepsSummary: {
    welcomeToTillora: 'Welcome to tillora',
    successImportFarmDesc: 'Success import farm desc',
    equipmentIsSetUp: 'Equipment is set up',
    equipmentDesc: 'Equipment desc',
    recordSprayJob: 'Record spray job',
    wellDone: 'Well done',
    cuadernoDesc: 'Cuaderno desc',
    inviteFarmMembers: 'Invite farm members',
    membersDesc: 'Members desc',
    gotIt: 'Got it',
    farmCreatedDesc: 'Farm created desc',
    addMyFields: 'Add my fields',
    planJobTitle: 'Plan job title',
    planJobDesc: 'Plan job desc',
  },
  partnershipInvitation: {
    title: '{{companyName}} requests access to your farm data',
    description:
      '<bold>{{companyName}}</bold> would like to view data from <bold>{{farmName}}</bold>. This includes information about your <bold>fields</bold>, <bold>jobs</bold> and <bold>harvests</bold>.',
    additionalDescription:
      "You'll be able to review and choose what to share in the next step. You can <bold>revoke access anytime.</bold>",
    buttons: {
      accept: 'Continue',
      decline: 'Decline',
    },
  },
  guideButton: {
    addField: 'Add new field',
    addFieldDesc: 'Get started by adding a field',
    addJobLabel: 'Record first spray job',
    addJobDescText: 'Calculate your tank mix. Track with GPS.',
  },
  nameInput: {
    title: "Welcome to Tillora!\nLet's get to know you.\nWhat's your name?",
  },
  countryPicker: {
    titleStart: 'Hey ',
    titleMiddle: '! Your farm is now set to ',
    titleEnd: '.',
    subtitle: 'Not correct? Tap to update your location.',
  },
  farmNameInput: {
    title: "What's the name of your farm?",
  },
  aiAddField: {
    title: 'Your farm is ready - now draw your first field',
    description: 'Draw a field to unlock tools and insights for managing your farm.',
    button: 'Add a field',
  },
  aiRequest: {
    title: 'Calculating data for ',
    errorTitle: 'Grok is not available for ',
    descriptionFirstRow: 'Description first row',
    descriptionSecondRow: 'Description second row',
    errorDescription: 'Error description',
    steps: {
      '1': 'Preparing your field analysis...',
      '2': 'Gathering real-time weather insights...',
      '3': "Evaluating your crop's growth potential...",
      '4': 'Finalizing your results...',
      '5': 'Almost there, just perfecting your report...',
    },
  },
  aiResponse: {
    title: 'Title',
    growthStage: 'Growth stage',
    gdd: 'Gdd',
    buttonGoToFarm: 'Button go to farm',
    buttonAddNewField: 'Button add new field',
    yieldPotential: 'Yield potential',
    targetHarvestDate: 'Target harvest date',
    grokCredentials: 'Grok credentials',
  },
};
