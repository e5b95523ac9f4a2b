/** The browser needs none, and starts without the library. */
export { View as GestureRoot } from 'react-native';
