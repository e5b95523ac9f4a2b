export { FIELD_FILTER_HEIGHT, FieldFilter } from './FieldFilter';
export { FieldMap, type FieldMapProps } from './FieldMap';
export { FieldShapes } from './FieldShapes';
export { GeolocationPickerModal, isCoordsValid, LocationPicker } from './GeolocationPickerModal';
export { LocationPoint } from './LocationPoint';
export { MapFilter } from './MapFilter';
export { DEFAULT_MAP_FILTERS, useMapFilterSettings } from './mapFilterSettings';
export { UnseenFieldsContext } from './unseenFields';
export { useGeolocationControls } from './useGeolocationControls';
