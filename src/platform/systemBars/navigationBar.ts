/**
 * The height of Android's navigation bar, which an open keyboard covers. It stays 0 on other platforms, where the app
 * uses the whole window.
 */
export const navigationBar = { height: 0 }
