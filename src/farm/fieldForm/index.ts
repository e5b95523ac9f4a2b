export * from './data';
export * from './fieldTypes';
export { useFieldMetaStore } from './store';
