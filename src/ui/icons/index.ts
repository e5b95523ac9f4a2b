export type { Icon, IconProps } from './icon';
export { TilloraLogoTextIcon } from '../brand/logos';
export * from './farm';
export * from './irrigation';
export * from './marks';
export * from './papers';
export * from './people';
export * from './places';
export * from './tools';
