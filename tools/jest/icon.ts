/** In place of every drawing of the icon package, which comes only as modules that Jest doesn't read. */
export default [];
