export { Emblem, TilloraLogo, TilloraLogoColored } from './logos';
