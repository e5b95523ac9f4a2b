export { storage as windowStorage } from './storage';
export const forgetWindows = async (): Promise<void> => {};
