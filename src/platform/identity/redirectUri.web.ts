export const redirectUri = `${globalThis.location?.origin}/signed-in`;
