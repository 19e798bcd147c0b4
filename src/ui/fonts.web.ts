import { fonts } from './tokens'

const weights = {
  [fonts.INTER_REGULAR]: 400,
  [fonts.INTER_MEDIUM]: 500,
  [fonts.INTER_SEMI_BOLD]: 600,
  [fonts.INTER_BOLD]: 700,
}

/**
 * The characters in the files of `public/fonts`. A browser downloads a file when a page needs one of its characters.
 */
const alphabets = {
  latin:
    'U+0000-00FF, U+0131, U+0152-0153, U+02BB-02BC, U+02C6, U+02DA, U+02DC, U+2000-206F, U+20AC, U+2122, ' +
    'U+2191, U+2193, U+2212, U+2215, U+FEFF, U+FFFD',
  'latin-ext':
    'U+0100-0130, U+0132-0151, U+0154-02BA, U+02BD-02C5, U+02C7-02CC, U+02CE-02D7, U+02DD-02FF, ' +
    'U+1E00-1E9F, U+1EF2-1EFF, U+20A0-20AB, U+20AD-20C0, U+2C60-2C7F, U+A720-A7FF',
}

/** Registers the text fonts. Called once at start. Texts use the system font until the fonts have loaded. */
export async function loadFonts() {
  const style = document.createElement('style')
  style.textContent = Object.entries(weights)
    .flatMap(([family, weight]) =>
      Object.entries(alphabets).map(([alphabet, range]) =>
        fontFace(family, `/fonts/inter-${alphabet}-${weight}.woff2`, range),
      ),
    )
    .join('\n')
  document.head.append(style)
}

/** Declares each file for all weights. Otherwise, the browser would embolden a file that is already bold. */
const fontFace = (family: string, file: string, range: string) =>
  `@font-face { font-family: '${family}'; font-weight: 100 900; font-display: swap; ` +
  `src: url('${file}') format('woff2'); unicode-range: ${range}; }`
