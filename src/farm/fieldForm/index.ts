export * from './data';
export * from './fieldTypes';
export { useFieldMetaStore } from './store';
export type { CreateFieldStepParams, NewFieldParams } from './params';
export { VarietyInputs } from './VarietyInputs';
export { isFieldComplete } from './validity';
