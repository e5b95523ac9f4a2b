export { inApp as backgroundPosition } from './inApp';
