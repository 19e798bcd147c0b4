/** Calls the subscribers in the order in which they subscribed. The same function can subscribe twice. */
export function createEmitter<Event = void>() {
  let entries: readonly { listener: (event: Event) => void }[] = []
  return {
    subscribe(listener: (event: Event) => void): () => void {
      const entry = { listener }
      entries = [...entries, entry]
      return () => {
        entries = entries.filter(each => each !== entry)
      }
    },
    emit(event: Event): void {
      for (const { listener } of entries) listener(event)
    },
  }
}
