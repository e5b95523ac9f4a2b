/**
 * The languages that a person prefers, the first one first. Read here and not through `device`: its libraries load
 * neither in a test of plain rules nor in a script, and both use texts.
 */
export const getDeviceLanguages = (): readonly string[] => globalThis.navigator?.languages ?? [];

export const getDecimalMark = (): string | undefined => undefined; // what the language has
