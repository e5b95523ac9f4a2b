export * from './colors';
export * from './elevation';
export * from './fonts';
export { getInk } from './ink';
