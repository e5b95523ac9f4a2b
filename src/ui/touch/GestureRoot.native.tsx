/** What fingers do is felt only inside of one: the app stands in it, and so does each window above the app. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
