import { Hono } from 'hono'
import { drawing, hueOf } from '../pictures/drawing'

/** The places of the merchants in the example transactions. The search finds no others. */
const PLACES: Record<string, [latitude: number, longitude: number]> = {
  lisboa: [38.7077, -9.1366],
  almada: [38.679, -9.1569],
  cascais: [38.6979, -9.4215],
  dublin: [53.3498, -6.2603],
  'new york': [40.7128, -74.006],
  oslo: [59.9139, 10.7522],
  berlin: [52.52, 13.405],
  valencia: [39.4699, -0.3763],
}

function find(text: string) {
  const place = Object.keys(PLACES).find(name => text.toLowerCase().includes(name))
  return place ? [PLACES[place]!].map(([lat, lon]) => ({ lat: String(lat), lon: String(lon) })) : []
}

const SIZE = 256
const RIVER = 'hsl(205 60% 82%)'
const PARK = 'hsl(110 40% 84%)'

/** A map tile of a made-up town. The streets continue in the next tile, but parks and rivers differ. */
function tile(key: string) {
  const chance = hueOf(key)
  const block = (x: number, y: number, color: string) =>
    `<rect x="${x}" y="${y}" width="64" height="64" fill="${color}"/>`
  const streets = [0, 64, 128, 192, 256].flatMap(at => [`M${at} 0V${SIZE}`, `M0 ${at}H${SIZE}`]).join('')
  return drawing(
    SIZE,
    SIZE,
    `<rect width="${SIZE}" height="${SIZE}" fill="hsl(40 25% 93%)"/>` +
      block((chance % 4) * 64, (chance % 3) * 64, PARK) +
      (chance % 5 === 0 ? block(((chance >> 2) % 4) * 64, 192, RIVER) : '') +
      `<path d="${streets}" stroke="white" stroke-width="10"/>` +
      `<path d="M0 160H${SIZE}M96 0V${SIZE}" stroke="hsl(42 85% 78%)" stroke-width="12"/>`,
  )
}

/** The map services of other companies: they find places and draw maps. */
export function maps() {
  const api = new Hono()
  api.get('/places/search', c => c.json(find(c.req.query('q') ?? '')))
  api.get('/tiles/:zoom/:x/:y', c =>
    c.body(tile(c.req.path), 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' }),
  )
  return api
}
