/** "inactive" exists only on iOS: the app is visible but receives no touches. */
export type AppActivity = 'active' | 'background' | 'inactive'
export type AppStateListener = (state: AppActivity) => void
