/** Phones read a dialog's heading first by themselves. */
export const dialogContent = {};
