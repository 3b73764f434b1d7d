/** Marks the entries of the browser's history that lie inside the app, and the one that leads out of it. */
export const INSIDE = { inApp: true };
export const OUTSIDE = { inApp: false };
