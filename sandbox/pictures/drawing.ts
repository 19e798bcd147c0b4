import { existsSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import path from 'node:path'

const findPackage = createRequire(import.meta.url)
const folderOf = (name: string) => path.dirname(findPackage.resolve(`${name}/package.json`))

const icons = path.join(folderOf('lucide-static'), 'icons')
const flags = path.join(folderOf('flag-icons'), 'flags', '1x1')

/** A country's flag, or undefined for an unknown code. */
export function flagOf(code: string): string | undefined {
  const file = path.join(flags, `${code.toLowerCase()}.svg`)
  if (!/^[a-z]{2}$/i.test(code) || !existsSync(file)) return undefined
  return readFileSync(file, 'utf8').replace('<svg ', '<svg width="512" height="512" ')
}

/** The content of an icon's SVG, to be placed in another drawing. An icon is 24 by 24. */
const strokesOf = (icon: string) =>
  /<svg[^>]*>([\s\S]*)<\/svg>/.exec(readFileSync(path.join(icons, `${icon}.svg`), 'utf8'))![1]!.trim()

interface Placed {
  icon: string
  /** `x` and `y` are the centre of the icon. */
  x: number
  y: number
  size: number
  color?: string
  width?: number
}

export const place = ({ icon, x, y, size, color = 'white', width = 2 }: Placed) =>
  `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})" fill="none" stroke="${color}" ` +
  `stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${strokesOf(icon)}</g>`

function toHex(hue: number, saturation: number, lightness: number): string {
  const reach = (saturation / 100) * Math.min(lightness / 100, 1 - lightness / 100)
  const channel = (offset: number) => {
    const at = (offset + hue / 30) % 12
    const value = lightness / 100 - reach * Math.max(-1, Math.min(at - 3, 9 - at, 1))
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0')
  }
  return `#${channel(0)}${channel(8)}${channel(4)}`
}

/** Makes an SVG. It converts `hsl(…)` colours to hex, because not all image libraries on phones understand `hsl`. */
export const drawing = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
  `viewBox="0 0 ${width} ${height}">` +
  content.replace(/hsl\(([\d.]+) ([\d.]+)% ([\d.]+)%\)/g, (_, hue, saturation, lightness) =>
    toHex(Number(hue), Number(saturation), Number(lightness)),
  ) +
  '</svg>'

/** A hue that is worked out from the text, so that a key always has the same colour. */
export const hueOf = (text: string) =>
  [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7)
