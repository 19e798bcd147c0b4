/** Browsers already have secure random values and a URL parser. */
export {}
