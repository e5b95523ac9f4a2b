export { Marker, prepareMap } from './adapter';
export { MapView } from './MapView';
export { Circle, Polygon, Polyline, Shapes } from './Shapes';
export * from './kit';
export * from './icons';
export { FieldLabel, FieldLabels } from './Labels';
export type { FieldLabelContent, FieldLabelData } from './labelData';
export type { Shape, ShapeLook } from './shapeData';
export type * from './types';
