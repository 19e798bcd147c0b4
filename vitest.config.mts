import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

const src = fileURLToPath(new URL('./src', import.meta.url))
const modules = fileURLToPath(new URL('./node_modules', import.meta.url))

/** Animated styles load a part of the component library by `require`, which fails here without a word. */
const animatedStyles = {
  name: 'animated-styles',
  enforce: 'pre' as const,
  transform: (_: string, id: string) =>
    id.includes('js-reanimated/webUtils')
      ? `export { default as createReactDOMStyle } from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle'
         export { createTransformValue, createTextShadowValue } from 'react-native-web/dist/exports/StyleSheet/preprocess'`
      : undefined,
}

/** Logic and component tests run the browser side of the app in jsdom. */
export default defineConfig({
  plugins: [animatedStyles],
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    alias: [
      { find: /^@\//, replacement: `${src}/` },
      { find: /^react-native$/, replacement: 'react-native-web' },
      // What the framework sets up for its bundler's pages, in a way that only the bundler can load.
      { find: /^\.\/(winter|async-require)$/, replacement: `${modules}/expo/virtual/rsc.js` },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
  },
  test: {
    include: ['src/**/*.test.{ts,tsx}', '{sandbox,scripts,plugins}/**/*.test.ts'],
    environment: 'jsdom',
    // A fresh window and fresh modules for every file, without a new process: a third of the processor time.
    pool: 'vmForks',
    // The runner cannot load what newer Nodes offer to `require`.
    execArgv: ['--no-experimental-require-module'],
    // As the scripts and the bundler would: for the app's configuration, and for the app itself.
    env: {
      STAND_INS: 'true',
      APP_MANIFEST: JSON.stringify({ extra: { settings: { STAND_INS: true } } }),
    },
    setupFiles: ['./vitest.setup.ts'],
    // What builds on the component library needs the aliases above. Node loads all else by itself.
    server: { deps: { inline: [/react-native|expo|@react-navigation|@gorhom|@shopify|lottie/] } },
    restoreMocks: true,
    // Password hashes are slow on purpose, and a busy machine makes them slower.
    testTimeout: 30_000,
  },
})
