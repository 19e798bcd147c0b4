const SHORT = 10

/** Only browsers on Android phones can vibrate. Others do nothing. */
export function lightImpact(): void {
  navigator.vibrate?.(SHORT)
}
