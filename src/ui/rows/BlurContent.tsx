/** Hides what lies under it on iOS; other systems show it as it is. */
export function BlurContent() {
  return null
}
