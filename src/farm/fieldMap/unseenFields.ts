import { createContext } from 'react';

/**
 * Ids of the current farm's fields with something new that the user has not seen. The notifications know them; `start`
 * hands them down.
 */
export const UnseenFieldsContext = createContext<readonly string[]>([]);
