/** Any text as a piece of an address */
const encodeString = (text: string): string =>
  encodeURIComponent(btoa(String.fromCharCode(...new TextEncoder().encode(text))));

/** The end of the address in the label's code. The server reads it. */
export const encodeHarvestParams = ({ locationId, harvestId }: { locationId: string; harvestId: string }): string =>
  encodeString(JSON.stringify([locationId, harvestId]));
