/** What the fields tab uses of pieces that are not built yet. Each leaves as soon as its own piece is there. */

// The onboarding's next step, floating over the tabs
export const GuideButton = () => null;

// src/farm/weather
type WeatherStation = {
  id: string;
  latitude: number;
  longitude: number;
  sensorData?: { air?: { currentTemperature?: { value?: number | null } | null } | null } | null;
};
export const useWeatherStations = (_options: {
  variables: { locationId: string };
}): {
  data?: { listWeatherStations: WeatherStation[] };
} => ({});
