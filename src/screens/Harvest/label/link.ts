/** Any text as a piece of an address */
export const encodeString = (text: string): string =>
  encodeURIComponent(btoa(String.fromCharCode(...new TextEncoder().encode(text))));

export const decodeString = (code: string): string =>
  new TextDecoder().decode(Uint8Array.from(atob(decodeURIComponent(code)), (character) => character.charCodeAt(0)));

/** The end of the address in the label's code. The server reads it. */
export const encodeHarvestParams = ({ locationId, harvestId }: { locationId: string; harvestId: string }): string =>
  encodeString(JSON.stringify([locationId, harvestId]));
