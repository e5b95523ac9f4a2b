export type ErrorReporting = { start: () => void; captureException: (error: unknown) => void };
export { errorReporting } from './errorReporting';
