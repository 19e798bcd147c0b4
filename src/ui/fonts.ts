/** Phones have nothing to load: `app.config.js` builds the fonts into the Android app, and iOS uses its system font. */
export async function loadFonts() {}
