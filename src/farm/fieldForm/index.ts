export { CropSection } from './CropSection';
export * from './data';
export { LeafWallAreaModal } from './details/LeafWallAreaModal';
export { OptionalDetailInputs } from './details/OptionalDetailInputs';
export * from './fieldTypes';
export { FieldTypeTiles } from './FieldTypeTiles';
export { getOutlineArea, type NewFieldParams, type Outline } from './outline';
export { isFieldEntered, useFieldMetaStore } from './store';
export { VarietyInputs } from './VarietyInputs';
