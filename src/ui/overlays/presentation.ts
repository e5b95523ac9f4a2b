/** Only iPhones hold a window back. */
export const usePresentation = (_isOpen: boolean) => ({ attempt: 0 });
