import { Platform } from 'react-native'
import { windowWidth } from './windowWidth'

export { windowWidth }

/** Width of the window that the screens were designed for. */
const designWidth = 390

/** Converts design points to layout points, the unit that React Native calls density-independent pixels. */
export const calcDesignSize = (size: number) => size * (windowWidth / designWidth)

/** Converts a font size in design points to a line height in layout points. */
export const calcLineHeight = (fontSize: number) => calcDesignSize(fontSize) * 1.3

export const colors = {
  'primary-black': '#000000',
  'primary-grey': '#f6f7f8',
  'primary-white': '#FFFFFF',
  'primary-white-translucent': '#FFFFFF90',

  'grey-10': '#F8F9FA',
  'grey-20': '#E9ECEF',
  'grey-30': '#DEE2E6',
  'grey-40': '#CED4DA',
  'grey-50': '#ADB5BD',
  'grey-60': '#6C757D',
  'grey-70': '#495057',
  'grey-80': '#343A40',
  'grey-90': '#212529',

  'blue-5': '#F0F2FF',
  'blue-10': '#D4DBFF',
  'blue-20': '#A9B8FF',
  'blue-30': '#7E94FE',
  'blue-40': '#5371FE',
  'blue-50': '#284DFE',
  'blue-60': '#203ECB',
  'blue-70': '#182E98',
  'blue-80': '#101F66',
  'blue-90': '#080F33',

  'green-5': '#EDFDF1',
  'green-10': '#CEF2E1',
  'green-20': '#9DE5C2',
  'green-30': '#6BD8A4',
  'green-40': '#3ACB85',
  'green-50': '#09BE67',
  'green-60': '#079852',
  'green-70': '#05723E',
  'green-80': '#044C29',
  'green-90': '#022615',

  'yellow-10': '#FFF3CD',
  'yellow-20': '#FFE69C',
  'yellow-30': '#FFDA6A',
  'yellow-40': '#FFCD39',
  'yellow-50': '#FFC107',
  'yellow-60': '#CC9A06',
  'yellow-70': '#997404',
  'yellow-80': '#664D03',
  'yellow-90': '#332701',

  'orange-10': '#FFE5D0',
  'orange-20': '#FECBA1',
  'orange-30': '#FEB272',
  'orange-40': '#FD9843',
  'orange-50': '#FD7E14',
  'orange-60': '#CA6510',
  'orange-70': '#984C0C',
  'orange-80': '#653208',
  'orange-90': '#331904',

  'red-10': '#FDDBD8',
  'red-20': '#FBB7B2',
  'red-30': '#F9948B',
  'red-40': '#F77065',
  'red-50': '#F54C3E',
  'red-60': '#C43D32',
  'red-70': '#932E25',
  'red-80': '#621E19',
  'red-90': '#310F0C',
} as const

export type ColorKey = keyof typeof colors

/** Spacing steps, already scaled. Styles scale a step once more: use `space('spacing_16')`. */
export const spaces = {
  spacing_1: calcDesignSize(1),
  spacing_2: calcDesignSize(2),
  spacing_4: calcDesignSize(4),
  spacing_5: calcDesignSize(5),
  spacing_6: calcDesignSize(6),
  spacing_8: calcDesignSize(8),
  spacing_10: calcDesignSize(10),
  spacing_11: calcDesignSize(11),
  spacing_12: calcDesignSize(12),
  spacing_14: calcDesignSize(14),
  spacing_16: calcDesignSize(16),
  spacing_20: calcDesignSize(20),
  spacing_21: calcDesignSize(21),
  spacing_24: calcDesignSize(24),
  spacing_28: calcDesignSize(28),
  spacing_32: calcDesignSize(32),
  spacing_34: calcDesignSize(34),
  spacing_36: calcDesignSize(36),
  spacing_40: calcDesignSize(40),
  spacing_44: calcDesignSize(44),
  spacing_48: calcDesignSize(48),
  spacing_72: calcDesignSize(72),
  padding: calcDesignSize(20),
} as const

/** A spacing step for styles, which is scaled twice. */
export const space = (step: keyof typeof spaces) => calcDesignSize(spaces[step])

export const fonts = {
  // iOS offers its monospaced font only under this name.
  SF_MANO_REGULAR: 'ui-monospace',
  INTER_REGULAR: 'Inter-Regular',
  INTER_MEDIUM: 'Inter-Medium',
  INTER_SEMI_BOLD: 'Inter-SemiBold',
  INTER_BOLD: 'Inter-Bold',
} as const

export type TextWeight = 'regular' | 'medium' | 'semi-bold' | 'bold'

export const AndroidFontFamilyWeightMap: Record<TextWeight, string> = {
  regular: fonts.INTER_REGULAR,
  medium: fonts.INTER_MEDIUM,
  'semi-bold': fonts.INTER_SEMI_BOLD,
  bold: fonts.INTER_BOLD,
}

/** The font family for a weight. iOS uses its system font. A browser uses the system font until the font has loaded. */
export const fontFamilyOf = (weight: TextWeight) =>
  Platform.select({
    ios: undefined,
    web: `${AndroidFontFamilyWeightMap[weight]}, System`,
    default: AndroidFontFamilyWeightMap[weight],
  })

/** The font of amounts and addresses in summary rows: monospaced on iOS, unchanged elsewhere. */
export const figureFont = Platform.select({ ios: { fontFamily: fonts.SF_MANO_REGULAR }, default: {} })

/** For an amount that was never taken, or was paid back. */
export const struckThrough = {
  textDecorationLine: 'line-through',
  textDecorationStyle: 'solid',
  textDecorationColor: colors['primary-black'],
} as const
