import { Asset } from 'expo-asset'
import { fonts } from './tokens'

/** The letters of western and of central European languages; a browser fetches a file when a page needs it. */
const latin =
  'U+0000-00FF, U+0131, U+0152-0153, U+02BB-02BC, U+02C6, U+02DA, U+02DC, U+2000-206F, U+20AC, U+2122, U+2191, U+2193, U+2212, U+2215, U+FEFF, U+FFFD'
const latinExtended =
  'U+0100-02BA, U+02BD-02C5, U+02C7-02CC, U+02CE-02D7, U+02DD-02FF, U+1E00-1E9F, U+1EF2-1EFF, U+2020, U+20A0-20AB, U+20AD-20C0, U+2113, U+2C60-2C7F, U+A720-A7FF'

const files: [family: string, range: string, file: number][] = [
  [fonts.INTER_REGULAR, latin, require('@fontsource/inter/files/inter-latin-400-normal.woff2')],
  [fonts.INTER_REGULAR, latinExtended, require('@fontsource/inter/files/inter-latin-ext-400-normal.woff2')],
  [fonts.INTER_MEDIUM, latin, require('@fontsource/inter/files/inter-latin-500-normal.woff2')],
  [fonts.INTER_MEDIUM, latinExtended, require('@fontsource/inter/files/inter-latin-ext-500-normal.woff2')],
  [fonts.INTER_SEMI_BOLD, latin, require('@fontsource/inter/files/inter-latin-600-normal.woff2')],
  [fonts.INTER_SEMI_BOLD, latinExtended, require('@fontsource/inter/files/inter-latin-ext-600-normal.woff2')],
  [fonts.INTER_BOLD, latin, require('@fontsource/inter/files/inter-latin-700-normal.woff2')],
  [fonts.INTER_BOLD, latinExtended, require('@fontsource/inter/files/inter-latin-ext-700-normal.woff2')],
]

/** Makes the text fonts known. Called once at start; text shows in the system's font until they are there. */
export async function loadFonts() {
  const style = document.createElement('style')
  style.textContent = files.map(fontFace).join('\n')
  document.head.append(style)
}

/** The wide range of weights keeps the browser from thickening a file that is already bold. */
const fontFace = ([family, range, file]: (typeof files)[number]) =>
  `@font-face { font-family: '${family}'; font-weight: 100 900; font-display: swap; ` +
  `src: url('${Asset.fromModule(file).uri}') format('woff2'); unicode-range: ${range}; }`
