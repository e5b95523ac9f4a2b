import './reactions';

export { useCircleFieldStore } from './circleStore';
export * from './geometry';
export { useDrawFieldStore, type ExistingField } from './mapStore';
export * from './modes';
export * from './parcels';
export { useShapeFieldStore } from './shapeStore';
