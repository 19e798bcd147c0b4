import { afterEach } from 'vitest'

/** Browser features that react-native-web needs and jsdom does not have. */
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
  // The app derives all sizes from the window's width, which is 0 in jsdom.
  Object.defineProperty(document.documentElement, 'clientWidth', { value: 390, configurable: true })
}

Object.assign(globalThis, {
  // Testing Library finds this global `afterEach`, and uses it to clear the page after every test.
  afterEach,
  // Expo defines a getter with this name that throws an error when it is read, which happens in tests that load Expo
  // again. Expo leaves it out when the name already exists.
  __fbBatchedBridgeConfig: undefined,
})
