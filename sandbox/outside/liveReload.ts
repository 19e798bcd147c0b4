import { setTimeout as sleep } from 'node:timers/promises'

/** The page that loads the app from the bundler instead of from a build. */
export const livePage = (bundler: string) => fetch(bundler).then(response => response.text())

/** Waits until the bundler has started and has built the app, which can take a minute. */
export async function firstBundle(bundler: string): Promise<void> {
  try {
    const [, script = ''] = /<script src="([^"]+)/.exec(await livePage(bundler)) ?? []
    await fetch(new URL(script, bundler)).then(response => response.text())
  } catch {
    await sleep(500)
    return firstBundle(bundler)
  }
}
