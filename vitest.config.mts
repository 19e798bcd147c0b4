import { availableParallelism } from 'node:os'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

const src = fileURLToPath(new URL('./src', import.meta.url))
const modules = fileURLToPath(new URL('./node_modules', import.meta.url))

/**
 * For animated styles, Reanimated loads parts of react-native-web with `require`. In Vitest this fails without an error
 * message, so this plugin imports these parts instead.
 */
const animatedStyles = {
  name: 'animated-styles',
  enforce: 'pre' as const,
  transform: (_: string, id: string) =>
    id.includes('js-reanimated/webUtils')
      ? `export { default as createReactDOMStyle } from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle'
         export { createTransformValue, createTextShadowValue } from 'react-native-web/dist/exports/StyleSheet/preprocess'`
      : undefined,
}

/** Unit and component tests run the browser version of the app in jsdom. */
export default defineConfig({
  plugins: [animatedStyles],
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    alias: [
      { find: /^@\//, replacement: `${src}/` },
      { find: /^react-native$/, replacement: 'react-native-web' },
      // Expo's setup code for pages that Metro has built. Only Metro can load it, so tests get an empty module instead.
      { find: /^\.\/(winter|async-require)$/, replacement: `${modules}/expo/virtual/rsc.js` },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
  },
  test: {
    include: ['src/**/*.test.{ts,tsx}', '{sandbox,scripts,plugins}/**/*.test.ts'],
    environment: 'jsdom',
    // Gives every test file a new window and new modules without starting a new process. This takes a third of the CPU
    // time.
    pool: 'vmForks',
    // With a single worker, Vitest would run all test files in the same window and with the same modules. By default it
    // starts one worker less than there are CPUs.
    maxWorkers: Math.max(2, availableParallelism() - 1),
    // Newer versions of Node offer ES modules to `require`, which Vitest cannot load.
    execArgv: ['--no-experimental-require-module'],
    // What the scripts and the bundler set otherwise: `STAND_INS` for `app.config.js`, `APP_MANIFEST` for the app
    // itself.
    env: {
      STAND_INS: 'true',
      APP_MANIFEST: JSON.stringify({ extra: { settings: { STAND_INS: true } } }),
    },
    setupFiles: ['./vitest.setup.ts'],
    // Vitest must transform the libraries that import react-native, because they need the aliases above. Node loads all
    // other libraries itself.
    server: { deps: { inline: [/react-native|expo|@react-navigation|@gorhom|@shopify|lottie/] } },
    restoreMocks: true,
    // Password hashing is slow on purpose, and even slower on a busy machine.
    testTimeout: 30_000,
  },
})
