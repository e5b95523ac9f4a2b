export * from './data';
export { LeafWallAreaModal } from './details/LeafWallAreaModal';
export { OptionalDetailInputs } from './details/OptionalDetailInputs';
export * from './fieldTypes';
export { getOutlineArea, type Outline } from './outline';
export type { CreateFieldStepParams, NewFieldParams } from './params';
export { useFieldMetaStore } from './store';
export { isFieldComplete } from './validity';
export { VarietyInputs } from './VarietyInputs';
