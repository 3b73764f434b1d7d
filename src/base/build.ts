/** Some static files have a development twin whose name ends in "-dev"; a release reads the real one. */
export const isRelease = () => true;
