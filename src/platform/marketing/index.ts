export type Marketing = {
  start: (key: string) => void;
  identify: (userId: string, traits: Record<string, string | undefined>) => void;
  clearIdentity: () => void;
};
export { marketing } from './marketing';
