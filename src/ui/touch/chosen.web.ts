import './spaceBar.web';
import type { Role } from 'react-native';

type Chosen = { role?: Role; accessibilityRole?: string; 'aria-selected'?: boolean };

/** In the browser a button is not selected, but pressed. */
export const getChosenState = ({ role, accessibilityRole = 'button', 'aria-selected': isChosen }: Chosen) =>
  isChosen !== undefined && (role ?? accessibilityRole) === 'button'
    ? { 'aria-selected': undefined, 'aria-pressed': isChosen }
    : {};
