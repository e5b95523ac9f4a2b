/** The languages that the person set, most wanted first, such as "de-AT". */
export const getDeviceLanguages = (): readonly string[] => globalThis.navigator?.languages ?? [];
