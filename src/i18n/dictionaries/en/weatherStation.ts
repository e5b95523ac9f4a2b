import { SUPPORT_EMAIL } from '@/platform/settings/contact';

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
  title: 'Weather station',
  description: 'See live weather data from your own station.',
  haveStation: 'Do you have a Davis Weather Station?',
  comingSoon: 'Coming soon',
  connectNow: 'Connect now',
  connectDescription: 'Connect your station to see live weather data from your farm.',
  link: {
    title: 'www.weatherlink.com',
    url: 'https://www.weatherlink.com',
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
    button: 'Connect',
    connectDescription:
      'By connecting to Davis Weather Station you accept that your Tillora account uses the same connection as your Davis Weather Station app.',
    apiKeyPlaceHolder: 'API V2 key',
    apiSecretPlaceHolder: 'API secret',
    warning: 'You have already connected credentials, and adding new ones will remove the existing',
  },
  summary: {
    connectButton: 'Connect',
    basic: {
      title: 'Vantage Vue & WeatherLink Live Bundle',
      description: 'Entry-level station to live stream weather data & view in your Tillora app',
      summarySubTitle: 'All sensors in one compact station, quick to put up and easy to look after',
      productDetails: {
        title: 'Product details',
        info: 'Measures rain, wind, temperature and humidity:list_item:Air pressure is measured indoors:list_item:New readings every few seconds:list_item:Sends its data over up to 300 m in open terrain:list_item:Runs on solar power with a backup battery:list_item:Comes assembled, with hardware to fix it to a pole',
      },
      howItWorks: {
        title: 'How it works',
        info: 'Put up the station in the open, away from trees and buildings:list_item:Plug in WeatherLink Live indoors and connect it to your Wi-Fi:list_item:Create an account at www.weatherlink.com:list_item:Connect the account in the Tillora app to see your weather data',
      },
      netPrice: 'Net price: €639 plus VAT',
      contentsDelivery: {
        title: 'Contents of delivery',
        info: 'Vantage Vue sensor suite (SKU 6357):list_item:WeatherLink Live (SKU 6100)',
      },
    },
    orderBtn: 'Order',
    pro: {
      title: 'Davis Vantage Pro2 & WeatherLink Live Bundle',
      description: 'Professional station to live stream weather data & view in your Tillora app',
      subTitle: 'Precise sensors that can be placed apart and added to as your needs grow',
      productDetails: {
        title: 'Product details',
        info: 'Measures rain, wind, temperature and humidity:list_item:Air pressure is measured indoors:list_item:New readings every few seconds:list_item:Sends its data over up to 300 m in open terrain:list_item:Runs on solar power with a backup battery:list_item:Sensors for sun, soil moisture and leaf wetness can be added',
      },
      diffBasic: {
        title: 'Difference to Davis Vantage Vue',
        info: 'The wind sensor can be mounted apart from the other sensors, for better readings of both. You can also add more sensors later, for example for soil moisture and leaf wetness.',
      },
      howItWorks: {
        title: 'How it works',
        info: 'Put up the station in the open, with the wind sensor as high as you can:list_item:Plug in WeatherLink Live indoors and connect it to your Wi-Fi:list_item:Create an account at www.weatherlink.com:list_item:Connect the account in the Tillora app to see your weather data',
      },
      netPrice: 'Net price: €899 plus VAT',
      contentsDelivery: {
        title: 'Contents of delivery',
        info: 'Vantage Pro2 sensor suite (SKU 6322):list_item:WeatherLink Live (SKU 6100)',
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
    anyQuestions: `Any questions? Please contact us at ${SUPPORT_EMAIL}`,
    button: 'Finish & go back',
  },
  sencrop: {
    haveStation: 'Do you have a Sencrop Weather Station?',
    connectStation: 'Connect station',
    connectNow: 'Connect now',
    wantToConnect: 'Do you want to connect your Sencrop station?',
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
      button: 'Connect',
      connectDescription:
        'By connecting to Sencrop, you accept that your Tillora account gets access to you Sencrop stations.',
      emailPlaceholder: 'Email for Sencrop account',
      warning: 'You have already connected Sencrop email, and adding new one will remove the existing',
    },
    summary: {
      connectButton: 'Connect',
      productSheetButton: 'Product Sheet',
      technicalSheetButton: 'Technical Sheet',
      leafcrop: {
        shortDescription: 'Leafcrop wetness sensor',
        title: 'Leafcrop',
        description: 'Know when wet leaves put your crop at risk',
        measures: {
          title: 'Measures:',
          description:
            'Leaf wetness:list_item:Air temperature:list_item:Air humidity:list_item:Dew point:list_item:Wet-bulb temperature',
        },
        other: {
          title: 'Other: ',
          description:
            'Sits right in your crop:list_item:Shows how long the leaves stay wet:list_item:Helps you time sprays against disease:list_item:Helps you see frost coming:list_item:New readings around the clock:list_item:Readings on your phone and computer:list_item:Alerts at the limits you set:list_item:History of all readings:list_item:Runs on batteries:list_item:No Wi-Fi needed:list_item:Put up in a few minutes',
        },
        productSheetButton: {
          link: 'https://sencrop.com',
        },
        technicalSheetButton: {
          link: 'https://sencrop.com',
        },
      },
      packSensorPlus: {
        shortDescription: 'Sencrop +, the real-time connected AG weather station',
        title: 'Pack Sencrop+',
        description: 'Follow rain, wind and temperature in your own field, wherever you are',
        measures: {
          title: 'Measures:',
          description:
            'Temperature:list_item:Rainfall:list_item:Air humidity:list_item:24/7:list_item:Wind speed:list_item:Wet-bulb temperature:list_item:Dew point',
        },
        other: {
          title: 'Other:',
          description:
            'Rain gauge and wind gauge in one pack:list_item:Helps you pick the right hours for spraying:list_item:Helps you see frost coming:list_item:Saves you the drive to check the rain:list_item:New readings around the clock:list_item:Readings on your phone and computer:list_item:Alerts at the limits you set:list_item:History of all readings:list_item:Can be shared with your team:list_item:Runs on batteries:list_item:No Wi-Fi needed:list_item:Put up in a few minutes',
        },
        productSheetButton: {
          link: 'https://sencrop.com',
        },
      },
      soilcrop: {
        shortDescription: 'Soilcrop: Sencrop’s precision soil probe for optimal irrigation control',
        title: 'Soilcrop',
        description: 'See how much water your crop has left, and irrigate at the right time',
        measures: {
          title: 'Measures:',
          description: 'Soil moisture:list_item:Soil temperature',
        },
        other: {
          title: 'Other:',
          description:
            'Measures at several depths:list_item:Shows how deep rain and irrigation reach:list_item:Helps you decide when to irrigate:list_item:Helps you save water and energy:list_item:Helps you find the right time for sowing:list_item:New readings around the clock:list_item:Readings on your phone and computer:list_item:Alerts at the limits you set:list_item:History of all readings:list_item:Runs on batteries:list_item:No Wi-Fi needed:list_item:Put in by hand in a few minutes',
        },
        productSheetButton: {
          link: 'https://sencrop.com',
        },
        technicalSheetButton: {
          link: 'https://sencrop.com',
        },
      },
      weatherPro: {
        shortDescription: 'Weather Pro subscription :  the most reliable weather experience',
        title: 'Weather Pro',
        description: 'Forecasts and live weather for each of your fields, in one subscription',
        features: {
          title: 'Weather Features:',
          description:
            'Live data from your own stations:list_item:Live data from stations near you:list_item:Forecast for each field:list_item:Hour-by-hour forecast:list_item:Rain radar:list_item:Rain totals for the season:list_item:History of past seasons:list_item:Alerts for frost, wind and rain',
        },
        decisionMakingFeatures: {
          title: 'Decision-making features:',
          description: 'Best hours for spraying:list_item:Disease risk for your crop:list_item:Degree days',
        },
        sencropServices: {
          title: 'Sencrop services:',
          description: 'Help with setting up:list_item:Support by phone and chat:list_item:Regular updates',
        },
        agOptions: {
          title: 'Ag-options:',
          description: 'Irrigation planning:list_item:Frost protection:list_item:Disease models for more crops',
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
      button: 'Connect',
      connectDescription:
        'By connecting to METOS Weather Station you accept that your Tillora account uses the same connection as your METOS Weather Station app.',
      apiKeyPlaceHolder: 'Public key',
      apiSecretPlaceHolder: 'Secret key',
      warning: 'You have already connected credentials, and adding new ones will remove the existing',
      link: {
        title: 'ng.fieldclimate.com',
        url: 'https://ng.fieldclimate.com',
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
        title: 'www.weatherlink.com',
      },
      SENCROP: {
        title: "Sencrop's App",
      },
      METOS: {
        title: 'ng.fieldclimate.com',
      },
    },
    forMoreDetails: 'for more details',
  },
  wantToConnect: 'Do you want to connect your station?',
};
