/** Nobody shakes a computer: Alt, Shift and D together do in its place. */
export function onShake(listener: () => void): () => void {
  const onKey = ({ altKey, shiftKey, code }: KeyboardEvent) => {
    if (altKey && shiftKey && code === 'KeyD') listener()
  }
  window.addEventListener('keydown', onKey)
  return () => window.removeEventListener('keydown', onKey)
}
