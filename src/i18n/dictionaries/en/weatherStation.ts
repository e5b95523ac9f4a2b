export const weatherStation = {
  settingsScreen: {
    title: 'Weather stations',
    availableStations: 'Available Stations',
    connectedStations: 'Connected stations',
    editConnection: 'Edit connection',
    availableProviders: {
      WEATHER_LINK: {
        title: 'Davis Weather Station',
        description: 'Entry-level station to live stream weather data',
      },
      SENCROP: {
        title: 'Sencrop Weather Station',
        description: 'Sencrop connects the weather to your crops',
      },
      METOS: {
        title: 'METOS Weather Station',
        description: 'The Holistic solutions for precision agriculture',
      },
    },
  },
  orderList: {
    header: 'Products and subscriptions',
  },
  title: 'Sorry, we could not find any station',
  description: 'Please check the following:',
  haveStation: 'Have station',
  comingSoon: 'Coming soon',
  connectNow: 'Connect now',
  connectDescription: 'Connect description',
  link: {
    title: 'Title',
    url: 'Url',
  },
  order: {
    headerTitle: 'Order',
    title: 'Davis Weather Station',
    tip: 'Please fill out this form to place your order.',
    placeholders: {
      fullName: 'Full name',
      businessName: 'Business name',
      address: 'Address',
      city: 'City',
      zipCode: 'ZIP',
      email: 'Email for invoice',
      VAT: 'VAT-nr',
    },
    button: 'Confirm order',
  },
  connect: {
    headerTitle: 'Connect',
    connect: 'Connect',
    subTitle: 'Davis Weather Station',
    description: 'To connect your Davis Weather Station you need to generate an API key. Follow this simple process:',
    stepOne: '1. Log in to your account at',
    stepTwo: '2. Go to Profile - Account information',
    stepThree: '3. Click Generate V2 key',
    stepFour: '4. Copy key and secret and paste below',
    button: 'Button',
    connectDescription:
      'By connecting to Davis Weather Station you accept that your Tillora account uses the same connection as your Davis Weather Station app.',
    apiKeyPlaceHolder: 'API V2 key',
    apiSecretPlaceHolder: 'API secret',
    warning: 'You have already connected credentials, and adding new ones will remove the existing',
  },
  summary: {
    connectButton: 'Connect button',
    basic: {
      title: 'Vantage Vue & WeatherLink Live Bundle',
      description: 'Entry-level station to live stream weather data & view in your Tillora app',
      summarySubTitle: 'Summary sub title',
      productDetails: {
        title: 'Product details',
        info: 'Info',
      },
      howItWorks: {
        title: 'How it works',
        info: 'Info',
      },
      netPrice: 'Net price: $639 plus VAT',
      contentsDelivery: {
        title: 'Contents of delivery',
        info: 'Info',
      },
    },
    orderBtn: 'Order',
    pro: {
      title: 'Davis Vantage Pro2 & WeatherLink Live Bundle',
      description: 'Professional station to live stream weather data & view in your Tillora app',
      subTitle: 'Sub title',
      productDetails: {
        title: 'Product details',
        info: 'Info',
      },
      diffBasic: {
        title: 'Difference to Davis Vantage Vue',
        info: 'Info',
      },
      howItWorks: {
        title: 'How it works',
        info: 'Info',
      },
      netPrice: 'Net price: €899 plus VAT',
      contentsDelivery: {
        title: 'Contents of delivery',
        info: 'Info',
      },
    },
  },
  orderConfirm: {
    headerTitle: 'Order confirmation',
    title: 'Davis Weather Station',
    description: 'What will happen now?',
    stepOne: 'You will receive order confirmation incl. an invoice via email soon',
    stepTwo: 'Your station will be shipped as soon as possible',
    stepThree: 'Install your station and create account at WeatherLink',
    stepFour: 'Connect your station in the Tillora App',
    anyQuestions: 'Any questions?',
    button: 'Finish & go back',
  },
  sencrop: {
    haveStation: 'Have station',
    connectStation: 'Connect station',
    connectNow: 'Connect now',
    wantToConnect: 'Want to connect',
    priceEuro: '€',
    priceEuroPerYear: '€/year',
    priceEuroWithVat: '€ excl. VAT',
    priceEuroPerYearWithVat: '€ excl. VAT/year',
    connect: {
      headerTitle: 'Connect',
      subTitle: 'Sencrop Weather Station',
      description: 'To connect your Sencrop stations you need to give Tillora permission in Sencrop`s marketplace:',
      stepOne: '1. Go to your Sencrop app',
      stepTwo: '2. Go to DST and search Tillora',
      stepThree: '3. Select stations to connect with Tillora',
      stepFour: '4. Go back to Tillora app',
      button: 'Button',
      connectDescription:
        'By connecting to Sencrop, you accept that your Tillora account gets access to you Sencrop stations.',
      emailPlaceholder: 'Email for Sencrop account',
      warning: 'You have already connected Sencrop email, and adding new one will remove the existing',
    },
    summary: {
      connectButton: 'Connect button',
      productSheetButton: 'Product sheet button',
      technicalSheetButton: 'Technical sheet button',
      leafcrop: {
        shortDescription: 'Leafcrop wetness sensor',
        title: 'Leafcrop',
        description: 'Description',
        measures: {
          title: 'Measures:',
          description: 'Description',
        },
        other: {
          title: 'Other: ',
          description: 'Description',
        },
        productSheetButton: {
          link: 'Link',
        },
        technicalSheetButton: {
          link: 'Link',
        },
      },
      packSensorPlus: {
        shortDescription: 'Sencrop +, the real-time connected AG weather station',
        title: 'Pack Sencrop+',
        description: 'Description',
        measures: {
          title: 'Title',
          description: 'Description',
        },
        other: {
          title: 'Title',
          description: 'Description',
        },
        productSheetButton: {
          link: 'Link',
        },
      },
      soilcrop: {
        shortDescription: 'Soilcrop: Sencrop’s precision soil probe for optimal irrigation control',
        title: 'Soilcrop',
        description: 'Description',
        measures: {
          title: 'Title',
          description: 'Description',
        },
        other: {
          title: 'Title',
          description: 'Description',
        },
        productSheetButton: {
          link: 'Link',
        },
        technicalSheetButton: {
          link: 'Link',
        },
      },
      weatherPro: {
        shortDescription: 'Weather Pro subscription :  the most reliable weather experience',
        title: 'Weather Pro',
        description: 'Description',
        features: {
          title: 'Weather Features:',
          description: 'Description',
        },
        decisionMakingFeatures: {
          title: 'Decision-making features:',
          description: 'Description',
        },
        sencropServices: {
          title: 'Sencrop services:',
          description: 'Description',
        },
        agOptions: {
          title: 'Ag-options:',
          description: 'Description',
        },
      },
    },
    connectError: {
      title: 'Sorry, we could not find any station',
      description: 'Please check the following:',
      email: 'is your email for the Sencrop app',
      access: 'You have given Tillora access to you stations in Sencrop’s app',
      goBackButton: 'Go back',
    },
  },
  metos: {
    connect: {
      headerTitle: 'Connect',
      connect: 'Connect',
      subTitle: 'METOS Weather Station',
      description: 'To connect your METOS Weather Station you need to generate an API key. Follow this simple process:',
      stepOne: '1. Log in to your account at',
      stepTwo: '2. Go to Profile - API services',
      stepThree: '3. Follow the steps to activate your API license',
      stepFour: '4. You now have a public and secret key',
      stepFive: '5. Copy the key and paste it below',
      button: 'Button',
      connectDescription:
        'By connecting to METOS Weather Station you accept that your Tillora account uses the same connection as your METOS Weather Station app.',
      apiKeyPlaceHolder: 'Public key',
      apiSecretPlaceHolder: 'Secret key',
      warning: 'You have already connected credentials, and adding new ones will remove the existing',
      link: {
        title: 'Title',
        url: 'Url',
      },
    },
  },
  units: {
    celsius: '{{value}}°C',
    fahrenheit: '{{value}}°F',
  },
  sensorInfo: {
    lastUpdated: 'Last updated: {{value}}',
    stationBrand: {
      WEATHER_LINK: 'Davis Weather Station',
      SENCROP: 'Sencrop Weather Station',
      METOS: 'METOS Weather Station',
    },
    stationName: 'Station name: {{value}}',
    distanceTo: 'Distance to station: {{value}} {{unit}}',
    last24hr: 'Last 24 hours',
    lastRain: 'Last rain',
    windSpeed: 'Average wind speed',
    maxWindSpeed: 'Max wind speed',
    airTemp: 'Air temperature',
    dewPoint: 'Dew point',
    soilMoisture: 'Soil moisture {{value}} {{unit}}',
    soilTemp: 'Soil temperature {{value}} {{unit}}',
    leafWetness: 'Leaf wetness',
    humidity: 'Relative air humidity',
    deltaT: 'Delta T',
    goTo: 'Go to',
    goLink: {
      WEATHER_LINK: {
        title: 'Title',
      },
      SENCROP: {
        title: 'Title',
      },
      METOS: {
        title: 'Title',
      },
    },
    forMoreDetails: 'for more details',
  },
  wantToConnect: 'Want to connect',
};
