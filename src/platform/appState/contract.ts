/** "inactive" is known on iOS only: the app is seen but gets no touches. */
export type AppActivity = 'active' | 'background' | 'inactive'
export type AppStateListener = (state: AppActivity) => void
