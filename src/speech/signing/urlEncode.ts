/** The clouds' own percent-encoding: everything but letters, digits and "-_.~". */
export const urlEncode = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);
