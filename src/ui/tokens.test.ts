import { createRequire } from 'node:module'
import { beforeEach, expect, it, vi } from 'vitest'

const phone = vi.hoisted(() => ({ width: 390 }))

vi.mock('react-native', () => ({
  Dimensions: { get: () => phone },
  Platform: { select: (choices: { default: unknown }) => choices.default },
}))

function tokensInWindow(width: number) {
  phone.width = width
  return import('./tokens')
}

beforeEach(() => void vi.resetModules())

it.each([
  // width of the window, 16 design points, spacing step of 16, line height of font size 14
  [390, 16, 16, 18.2],
  [430, 17.64, 19.45, 20.07],
  [360, 14.77, 13.63, 16.8],
  // In a desktop window, the app is as wide as a phone.
  [1440, 16, 16, 18.2],
])(
  'scales lengths once and spacing steps twice in a window of %i points',
  async (width, plain, step, line) => {
    const { calcDesignSize, calcLineHeight, space, spaces } = await tokensInWindow(width)
    expect(calcDesignSize(16)).toBeCloseTo(plain, 2)
    expect(calcDesignSize(spaces.spacing_16)).toBeCloseTo(step, 2)
    expect(space('spacing_16')).toBeCloseTo(step, 2)
    expect(calcLineHeight(14)).toBeCloseTo(line, 2)
  },
)

it('keeps its sizes when the window changes', async () => {
  const { calcDesignSize } = await tokensInWindow(390)
  phone.width = 320
  expect(calcDesignSize(16)).toBe(16)
})

it('uses the names of the fonts that are built into the Android app', async () => {
  vi.stubEnv('STAND_INS', 'true')
  const { plugins } = createRequire(import.meta.url)('../../app.config.js') as { plugins: unknown[][] }
  const [, options] = plugins.find(([name]) => name === 'expo-font')!
  const { fonts } = (options as { android: { fonts: { fontFamily: string }[] } }).android
  const { AndroidFontFamilyWeightMap } = await tokensInWindow(390)
  expect(fonts.map(({ fontFamily }) => fontFamily)).toEqual(Object.values(AndroidFontFamilyWeightMap))
})
