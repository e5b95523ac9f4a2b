// Offered as a whole: each conversion has its way back.

/** Names of units: the short label of each stands in the dictionary under "units." and this text. */
export const UNIT_TONS = 'tons';
export const UNIT_KILOGRAMS = 'kg';
export const UNIT_GRAMS = 'grams';
export const UNIT_LITERS = 'liters';
export const UNIT_MILLILITERS = 'milliliters';
export const UNIT_CUBIC_METERS = 'cubicMeter';
export const UNIT_PIECES = 'pieces';
export const UNIT_LITERS_PER_HECTARE = 'liters/hectare';
export const UNIT_KILOGRAMS_PER_HECTARE = 'kg/hectare';
export const UNIT_CENTIMETERS = 'cm';
export const UNIT_METERS = 'm';
export const UNIT_KILOMETERS = 'km';
export const UNIT_KILOMETERS_PER_HOUR = 'kph';
export const UNIT_POUNDS = 'lbs';
export const UNIT_OUNCES = 'oz';
export const UNIT_FLUID_OUNCES = 'flOz';
export const UNIT_GALLONS = 'gal';
export const UNIT_GALLONS_PER_ACRE = 'gal/acre';
export const UNIT_POUNDS_PER_ACRE = 'lbs/acre';
export const UNIT_INCHES = 'inches';
export const UNIT_FEET = 'ft';
export const UNIT_MILES = 'miles';
export const UNIT_MILES_PER_HOUR = 'mph';

// ---------------------------------------------------------------- conversion

/** Litres in one (US) gallon */
export const GALLON_IN_LITERS = 3.78541;
/** Litres in one (US) fluid ounce */
export const FLUID_OUNCE_IN_LITERS = 0.0295735;
/** Litres in one millilitre */
export const MILLILITER_IN_LITERS = 0.001;
/** Ounces in one pound */
export const OUNCE_IN_POUND = 16;
/** Kilograms in one ounce */
export const OUNCE_IN_KILOGRAMS = 0.0283495;
/** Kilograms in one pound */
export const POUND_IN_KILOGRAMS = 0.453592;
/** Kilograms in one gram */
export const GRAM_IN_KILOGRAMS = 0.001;
/** Kilograms in one ton */
export const TON_IN_KILOGRAMS = 1000;
/** Tons in one kilogram */
export const KILOGRAM_IN_TONS = 0.001;
/** Grams in one kilogram */
export const KILOGRAM_IN_GRAMS = 1000;
/** Half a gram in kilograms: what lies in storage and is less is what computers leave over. Nobody weighs more exactly. */
export const HALF_A_GRAM = 0.0005;
/** Square metres in one acre, by which rates are converted. Fields and what they get in all are measured by `AREA_UNITS`. */
export const ACRE_IN_SQUARE_METERS = 4046.86;
/** Square metres in one of each unit in which farms measure their fields */
export const AREA_UNITS = { SQUARE_METERS: 1, HECTARE: 10_000, DECARE: 1000, ACRES: 4046.856 };
/** Square metres in one hectare */
export const HECTARE_IN_SQUARE_METERS = 10000;
/** Metres in one inch */
const INCH_IN_METERS = 0.0254;
/** Metres in one centimetre */
const CENTIMETER_IN_METERS = 0.01;
/** Metres in one foot */
export const FOOT_IN_METERS = 0.3048;
/** 0 K expressed in degrees Celsius, as a positive number */
const ZERO_KELVIN_IN_CELSIUS = 273.15;
/** 0 K expressed in degrees Fahrenheit, as a positive number */
const ZERO_KELVIN_IN_FAHRENHEIT = 459.67;

export const gallonsToLiters = (value: number): number => value * GALLON_IN_LITERS;
export const litersToGallons = (value: number): number => value / GALLON_IN_LITERS;
export const fluidOuncesToLiters = (value: number): number => value * FLUID_OUNCE_IN_LITERS;
export const litersToFluidOunces = (value: number): number => value / FLUID_OUNCE_IN_LITERS;
export const millilitersToLiters = (value: number): number => value * MILLILITER_IN_LITERS;
export const litersToMilliliters = (value: number): number => value / MILLILITER_IN_LITERS;
export const gramsToKilograms = (value: number): number => value * GRAM_IN_KILOGRAMS;
export const kilogramsToGrams = (value: number): number => value / GRAM_IN_KILOGRAMS;
export const kilogramsToTons = (value: number): number => value * KILOGRAM_IN_TONS;
export const tonsToKilograms = (value: number): number => value * TON_IN_KILOGRAMS;
export const poundsToKilograms = (value: number): number => value * POUND_IN_KILOGRAMS;
export const kilogramsToPounds = (value: number): number => value / POUND_IN_KILOGRAMS;
export const ouncesToKilograms = (value: number): number => value * OUNCE_IN_KILOGRAMS;
export const kilogramsToOunces = (value: number): number => value / OUNCE_IN_KILOGRAMS;
export const ouncesToPounds = (value: number): number => value / OUNCE_IN_POUND;
export const poundsToOunces = (value: number): number => value * OUNCE_IN_POUND;
export const hectaresToSquareMeters = (value: number): number => value * HECTARE_IN_SQUARE_METERS;
export const squareMetersToHectares = (value: number): number => value / HECTARE_IN_SQUARE_METERS;
export const acresToSquareMeters = (value: number): number => value * ACRE_IN_SQUARE_METERS;
export const squareMetersToAcres = (value: number): number => value / ACRE_IN_SQUARE_METERS;
export const inchesToMeters = (value: number): number => value * INCH_IN_METERS;
export const metersToInches = (value: number): number => value / INCH_IN_METERS;
export const centimetersToMeters = (value: number): number => value * CENTIMETER_IN_METERS;
export const metersToCentimeters = (value: number): number => value / CENTIMETER_IN_METERS;
export const feetToMeters = (value: number): number => value * FOOT_IN_METERS;
export const metersToFeet = (value: number): number => value / FOOT_IN_METERS;
export const milePerHourToMetersPerSecond = (value: number): number => value * 0.44704;
export const milePerHourToFtPerSecond = (value: number): number => value * 1.46667;
export const metersPerSecondToMilePerHour = (value: number): number => value * 2.23694;

export const cmToInches = (centimeters: number): number => centimeters * 0.393701;
export const mmToInches = (millimeters: number): number => millimeters * 0.0393701;
export const kelvinToCelsius = (kelvin: number): number => kelvin - ZERO_KELVIN_IN_CELSIUS;
export const kelvinToFahrenheit = (kelvin: number): number => (kelvin * 9) / 5 - ZERO_KELVIN_IN_FAHRENHEIT;
export const fahrenheitToCelsius = (fahrenheit: number): number => (fahrenheit - 32) * 0.5555555555555556;
/** Millimetres of water to US gallons per square foot */
export const mmToGalFt2 = (millimeters: number): number => (millimeters / 100) * 2.454;
