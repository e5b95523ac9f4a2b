export const weather = {
  title: 'Weather',
  temp: 'Temp',
  wind: 'Wind ({{dir}})',
  precipitation: 'Precipitation',
};
