import { afterEach } from 'vitest'

/** What the component library asks of a browser and jsdom does not have. */
if (typeof window !== 'undefined') {
  window.matchMedia ??= ((query: string) => ({
    matches: false,
    media: query,
    addEventListener() {},
    removeEventListener() {},
    addListener() {},
    removeListener() {},
  })) as unknown as typeof window.matchMedia
  window.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  }
  // Every size follows the window's width, which is 0 there.
  Object.defineProperty(document.documentElement, 'clientWidth', { value: 390, configurable: true })
}

Object.assign(globalThis, {
  // Where it finds this, the testing library clears the page after every test.
  afterEach,
  // The framework sets a trap here, which a test that loads it anew would step into.
  __fbBatchedBridgeConfig: undefined,
})
