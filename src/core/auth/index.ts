export { atSignOut, mayLeave } from './atSignOut';
export { AuthProvider } from './AuthProvider';
export { forgetRemovedApp, REGIONAL_LOGIN_KEY } from './leftovers';
export { getAccessToken, onSignedIn, restoreSession } from './session';
export { SignOutDropdown } from './SignOutDropdown';
export { StartLoader } from './StartLoader';
export { useAuth } from './useAuth';
