/** A handler for `catch` that puts what could not be done before the reason. */
export const because = (what: string) => (error: Error) => {
  throw new Error(`${what}: ${error.message}`, { cause: error });
};
