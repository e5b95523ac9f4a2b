import type { WeatherStationTypeEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';

/** What the form of one provider says and asks for */
type ConnectForm = {
  /** The group of its texts */
  texts: 'weatherStation.connect' | 'weatherStation.sencrop.connect' | 'weatherStation.metos.connect';
  steps: TextKey[];
  /** Where to log in: follows the first step. */
  link?: { title: TextKey; url: TextKey };
  inputs: { label: TextKey; isSecret?: boolean; isEmail?: boolean }[];
  failure: TextKey;
};

const fourSteps = (texts: ConnectForm['texts']): TextKey[] => [
  `${texts}.stepOne`,
  `${texts}.stepTwo`,
  `${texts}.stepThree`,
  `${texts}.stepFour`,
];

export const CONNECT_FORMS: Record<WeatherStationTypeEnum, ConnectForm> = {
  WEATHER_LINK: {
    texts: 'weatherStation.connect',
    steps: fourSteps('weatherStation.connect'),
    link: { title: 'weatherStation.link.title', url: 'weatherStation.link.url' },
    inputs: [
      { label: 'weatherStation.connect.apiKeyPlaceHolder' },
      { label: 'weatherStation.connect.apiSecretPlaceHolder', isSecret: true },
    ],
    failure: 'errors.createOrderWeatherStation.message',
  },
  SENCROP: {
    texts: 'weatherStation.sencrop.connect',
    steps: fourSteps('weatherStation.sencrop.connect'),
    inputs: [{ label: 'weatherStation.sencrop.connect.emailPlaceholder', isEmail: true }],
    failure: 'errors.generic.message',
  },
  METOS: {
    texts: 'weatherStation.metos.connect',
    steps: [...fourSteps('weatherStation.metos.connect'), 'weatherStation.metos.connect.stepFive'],
    link: { title: 'weatherStation.metos.connect.link.title', url: 'weatherStation.metos.connect.link.url' },
    inputs: [
      { label: 'weatherStation.metos.connect.apiKeyPlaceHolder' },
      { label: 'weatherStation.metos.connect.apiSecretPlaceHolder', isSecret: true },
    ],
    failure: 'errors.addMetosWeatherStation.message',
  },
};

/** All three routes show the same screen. */
export const CONNECT_WEATHER_STATION_SCREENS = {
  WEATHER_LINK: 'WeatherLinkConnect',
  SENCROP: 'SencropConnect',
  METOS: 'MetosConnect',
} as const satisfies Record<WeatherStationTypeEnum, string>;

export type ConnectRoute = (typeof CONNECT_WEATHER_STATION_SCREENS)[WeatherStationTypeEnum];
