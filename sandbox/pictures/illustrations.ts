import { drawing, place } from './drawing'

/** The hue of a picture. Its other colours are worked out from this one. */
export const HUES = { blue: 224, green: 150, red: 356, yellow: 38, violet: 262, teal: 186 } as const

const gradient = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1">` +
  `<stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

const SIZE = 540

/** The large picture of a page: a tile with an icon on a soft disc, and a smaller second icon. */
export function illustration(icon: string, hue: number, companion = 'sparkles'): string {
  const defs =
    gradient('tile', `hsl(${hue} 92% 66%)`, `hsl(${hue + 14} 82% 48%)`) +
    gradient('disc', `hsl(${hue} 90% 96%)`, `hsl(${hue} 85% 89%)`) +
    gradient('chip', 'white', `hsl(${hue} 80% 94%)`) +
    // Large enough for the shadow of the smaller tile. A smaller area would cut it off.
    `<filter id="shade" x="-100%" y="-100%" width="300%" height="300%"><feDropShadow dx="0" dy="18" ` +
    `stdDeviation="20" flood-color="hsl(${hue} 70% 35%)" flood-opacity="0.28"/></filter>`
  const dots = [
    [92, 150, 9],
    [438, 96, 7],
    [64, 330, 6],
    [476, 276, 10],
  ].map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="hsl(${hue} 85% 76%)"/>`)
  return drawing(
    SIZE,
    SIZE,
    `<defs>${defs}</defs><circle cx="270" cy="270" r="214" fill="url(#disc)"/>${dots.join('')}` +
      `<g transform="rotate(-8 270 270)"><rect x="150" y="150" width="240" height="240" rx="64" ` +
      `fill="url(#tile)" filter="url(#shade)"/><path d="M166 214a48 48 0 0 1 48-48h112a48 48 0 0 1 48 48" ` +
      `fill="none" stroke="white" stroke-opacity="0.35" stroke-width="5" stroke-linecap="round"/>` +
      `${place({ icon, x: 270, y: 272, size: 138, width: 1.7 })}</g>` +
      `<g transform="rotate(10 400 386)"><rect x="352" y="338" width="96" height="96" rx="30" ` +
      `fill="url(#chip)" filter="url(#shade)"/>` +
      `${place({ icon: companion, x: 400, y: 386, size: 50, color: `hsl(${hue} 80% 52%)` })}</g>`,
  )
}

/** A disc with sparkles on its right side. The customer's picture covers its left side. */
export const sideImage = (hue: number) =>
  drawing(
    112,
    112,
    `<defs>${gradient('disc', `hsl(${hue} 90% 95%)`, `hsl(${hue} 85% 86%)`)}</defs>` +
      `<circle cx="56" cy="56" r="50" fill="url(#disc)"/>` +
      place({ icon: 'sparkles', x: 85, y: 50, size: 28, color: `hsl(${hue} 85% 58%)` }),
  )

/** A round badge. Its icon stays readable at a size of 16 points. */
export const badge = (icon: string, hue: number) =>
  drawing(
    96,
    96,
    `<defs>${gradient('disc', `hsl(${hue} 88% 62%)`, `hsl(${hue + 8} 78% 47%)`)}</defs>` +
      `<circle cx="48" cy="48" r="48" fill="url(#disc)"/>${place({ icon, x: 48, y: 48, size: 60, width: 2.6 })}`,
  )

/** A coin or a logo made of letters. */
export const coin = (letters: string, hue: number, shape: 'round' | 'tile' = 'round') =>
  drawing(
    96,
    96,
    `<defs>${gradient('coin', `hsl(${hue} 85% 60%)`, `hsl(${hue + 10} 80% 42%)`)}</defs>` +
      `<rect width="96" height="96" rx="${shape === 'round' ? 48 : 26}" fill="url(#coin)"/>` +
      (shape === 'round'
        ? '<circle cx="48" cy="48" r="39" fill="none" stroke="white" stroke-opacity="0.35" stroke-width="3"/>'
        : '') +
      `<text x="48" y="48" fill="white" font-family="Inter, Helvetica, Arial, sans-serif" font-weight="700" ` +
      `font-size="${letters.length > 2 ? 26 : 44}" text-anchor="middle" dominant-baseline="central">${letters}</text>`,
  )

/** An upright payment card on a background, as large as a phone's screen. */
export const standingCard = ([light, dark]: [string, string], [top, bottom]: [string, string]) =>
  drawing(
    687,
    1590,
    `<defs>${gradient('card', light, dark)}<linearGradient id="ground" x1="0" y1="0" x2="0" y2="1">` +
      `<stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
      `<filter id="shade" x="-30%" y="-30%" width="160%" height="160%"><feDropShadow dx="0" dy="26" ` +
      `stdDeviation="26" flood-color="#0a1230" flood-opacity="0.35"/></filter></defs>` +
      `<rect width="687" height="1590" fill="url(#ground)"/>` +
      `<g transform="translate(540 250) rotate(90) rotate(-8 290 200)"><g transform="scale(0.9)">` +
      `<rect width="686" height="432" rx="36" fill="url(#card)" filter="url(#shade)"/>` +
      `<path d="M0 300Q240 180 686 260V396a36 36 0 0 1-36 36H36a36 36 0 0 1-36-36z" fill="white" fill-opacity="0.07"/>` +
      `<rect x="48" y="160" width="84" height="64" rx="12" fill="#e7d39a"/>` +
      `<path d="M48 192h84M76 160v64M104 160v64" stroke="#b79f5c" stroke-width="3"/>` +
      place({ icon: 'nfc', x: 178, y: 192, size: 46 }) +
      `<text x="48" y="92" fill="white" font-family="Inter, Helvetica, Arial, sans-serif" font-size="46" ` +
      `font-weight="700">zorvi</text><g fill="white" fill-opacity="0.8">` +
      `<circle cx="570" cy="360" r="36"/><circle cx="612" cy="360" r="36" fill-opacity="0.6"/></g></g></g>`,
  )

const CRYSTALS = [
  { x: 90, y: 330, size: 190 },
  { x: 330, y: 150, size: 110 },
  { x: 560, y: 250, size: 240 },
  { x: 300, y: 370, size: 90 },
]

/** The ice that covers a frozen card. */
export const frost = () =>
  drawing(
    686,
    432,
    `<defs>${gradient('ice', '#dff1ff', '#8fc3ee')}</defs>` +
      `<rect width="686" height="432" fill="url(#ice)" fill-opacity="0.45"/><g opacity="0.35">` +
      `${CRYSTALS.map(crystal => place({ icon: 'snowflake', ...crystal })).join('')}</g>`,
  )

/** The logo of the card's network. */
export const paymentMark = () =>
  drawing(
    150,
    94,
    '<circle cx="52" cy="47" r="38" fill="white" fill-opacity="0.9"/>' +
      '<circle cx="98" cy="47" r="38" fill="white" fill-opacity="0.5"/>',
  )

/** An icon without a background. */
export const outline = (icon: string, hue: number) =>
  drawing(96, 96, place({ icon, x: 48, y: 48, size: 88, color: `hsl(${hue} 90% 50%)` }))
