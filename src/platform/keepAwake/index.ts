/** Keeps the screen on while the component that calls it is shown. */
export { useKeepAwake } from './useKeepAwake';
