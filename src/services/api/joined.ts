/** A request that whoever asks while it is under way shares, instead of sending it again. */
export function joined<Answer>(request: () => Promise<Answer>): () => Promise<Answer> {
  let running: Promise<Answer> | undefined
  return () =>
    (running ??= request().finally(() => {
      running = undefined
    }))
}
