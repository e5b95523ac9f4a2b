export { EmptyState } from './EmptyState';
export { FieldPickerScreen, type FieldPickerParams } from './FieldPickerScreen';
export { SelectableField } from './SelectableField';
export { ViewMode, ViewModeButton } from './ViewModeButton';
