export const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Goes before a request that is sent once more: a network that was gone for a moment is back then. */
export const beforeSecondTry = () => pause(2500);
