import { createContext, type ReactNode, use } from 'react';
import { BaseHeader, type BaseHeaderProps } from './BaseHeader';

/** Draws the header that knows the farm. The root navigator puts it here. */
export const LocationHeaderContext = createContext((props: BaseHeaderProps): ReactNode => <BaseHeader {...props} />);

/** The header of the tabs: the farm with its switcher on the left; settings, notifications and profile on the right. */
export const LocationHeader = (props: BaseHeaderProps) => use(LocationHeaderContext)(props);
