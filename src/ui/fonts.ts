/** Phones know the text fonts from the start: Android's are built in by `app.config.js`, iOS draws in its own. */
export async function loadFonts() {}
