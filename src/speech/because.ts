/** For `catch`: says what could not be done, and then why. */
export const because = (what: string) => (error: Error) => {
  throw new Error(`${what}: ${error.message}`, { cause: error });
};
