export const appIdentity = {
  /** The root component's name in the phone's registry, and what the app calls itself to web pages. */
  name: 'SorvaneApp',
  displayName: '穗岚书舟',
} as const;
