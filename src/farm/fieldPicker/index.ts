export { EmptyState } from './EmptyState';
export { SelectableField } from './SelectableField';
export { ViewMode, ViewModeButton } from './ViewModeButton';
