const SHORT = 10

/** Browsers of Android phones can vibrate. The others do nothing. */
export function lightImpact(): void {
  navigator.vibrate?.(SHORT)
}
