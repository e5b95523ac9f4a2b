import './reactions';

export { useCircleFieldStore } from './circleStore';
export * from './geometry';
export * from './kept';
export { findDrawing } from './keptRecord';
export { useDrawFieldStore, type ExistingField } from './mapStore';
export * from './modes';
export * from './parcels';
export { useShapeFieldStore } from './shapeStore';
