/**
 * Supplies the English wording for first-time setup, from the intro slides through naming the farm
 * to the first AI field analysis. Slides are keyed '0' to '2' but aiRequest.steps '1' to '5', so
 * an index into one does not fit the other. Some sentences are stored in pieces around a value:
 * titleStart, a name, titleMiddle, a country and titleEnd join into 'Hey Anna! Your farm is now
 * set to Spain.', which is why the spaces at the edges matter. The bold tags in
 * partnershipInvitation need a renderer that understands them, or they show up as literal text.
 */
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
    welcomeToTillora: 'Welcome to Tillora',
    successImportFarmDesc: 'Your farm is imported. Follow these steps to get started.',
    equipmentIsSetUp: 'Equipment is set up',
    equipmentDesc: 'You can now pick it in your jobs.',
    recordSprayJob: 'Record a spray job',
    wellDone: 'Well done!',
    cuadernoDesc: 'Your spray job is ready for the Cuaderno Digital.',
    inviteFarmMembers: 'Invite farm members',
    membersDesc: 'Plan and share work with your team in the app.',
    gotIt: 'Got it!',
    farmCreatedDesc: 'Your farm is created. Add your fields to get started.',
    addMyFields: 'Add my fields',
    planJobTitle: 'Plan a job',
    planJobDesc: 'Plan your first job and assign it to your team.',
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
    descriptionFirstRow: 'We are checking the weather, soil and crop of your field.',
    descriptionSecondRow: 'This can take up to a minute.',
    errorDescription: 'Please try again later.',
    steps: {
      '1': 'Preparing your field analysis...',
      '2': 'Gathering real-time weather insights...',
      '3': "Evaluating your crop's growth potential...",
      '4': 'Finalizing your results...',
      '5': 'Almost there, just perfecting your report...',
    },
  },
  aiResponse: {
    title: 'Your field analysis',
    growthStage: 'Growth stage',
    gdd: 'GDD',
    buttonGoToFarm: 'Go to my farm',
    buttonAddNewField: 'Add another field',
    yieldPotential: 'Yield potential',
    targetHarvestDate: 'Target harvest date',
    grokCredentials: 'Powered by Grok',
  },
};
