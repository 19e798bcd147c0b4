/** Nobody shakes a computer, so the keys Alt, Shift and D together replace a shake. */
export function onShake(listener: () => void): () => void {
  const onKey = ({ altKey, shiftKey, code }: KeyboardEvent) => {
    if (altKey && shiftKey && code === 'KeyD') listener()
  }
  window.addEventListener('keydown', onKey)
  return () => window.removeEventListener('keydown', onKey)
}
