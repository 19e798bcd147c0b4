/** Calls the subscribers in the order in which they subscribed. The same function can subscribe twice. */
export function createEmitter<Event = void>() {
  let entries: readonly { hear: (event: Event) => void }[] = []
  return {
    subscribe(hear: (event: Event) => void): () => void {
      const entry = { hear }
      entries = [...entries, entry]
      return () => {
        entries = entries.filter(each => each !== entry)
      }
    },
    emit(event: Event): void {
      for (const { hear } of entries) hear(event)
    },
  }
}
