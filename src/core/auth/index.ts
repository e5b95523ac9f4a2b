export { atSignOut } from './atSignOut';
export { AuthProvider } from './AuthProvider';
export { getAccessToken, restoreSession } from './session';
export { SignOutDropdown } from './SignOutDropdown';
export { useAuth } from './useAuth';
