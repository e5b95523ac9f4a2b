export { Emblem, TilloraLogoColored } from './logos';
