/** Browsers have secure random values and a URL parser of their own. */
export {}
