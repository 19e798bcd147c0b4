import { settings } from '@/platform/settings'
import type { mapFiles } from './mapFiles'

export interface MapView {
  latitude: number
  longitude: number
  zoom: number
}

/** Writes a value into a script of the page. It escapes `<`, because "</script>" in the value would end the script. */
const inScript = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c')

/**
 * An HTML page with a map and one marker. It contains no links, because they would replace the map with another page.
 */
export const mapPage = (
  { script, styles, marker }: typeof mapFiles,
  { latitude, longitude, zoom }: MapView,
) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>${styles}</style>
    <style>body { margin: 0 } #map { height: 100vh }</style>
  </head>
  <body>
    <div id="map"></div>
    <script>${script.replace(/<\/script/gi, '<\\/script')}</script>
    <script>
      const place = ${inScript([Number(latitude), Number(longitude)])}
      // The wheel scrolls the page that the map is on.
      const map = L.map('map', { center: place, zoom: ${inScript(Number(zoom))}, scrollWheelZoom: false })
      map.attributionControl.setPrefix('')
      L.tileLayer(${inScript(`${settings.MAP_TILES_ADDRESS}{z}/{x}/{y}.png?layers=transport`)}, {
        attribution: '&copy; OpenStreetMap contributors',
      }).addTo(map)
      const icon = L.icon({ iconUrl: ${inScript(marker)}, iconSize: [25, 41], iconAnchor: [12, 41] })
      L.marker(place, { icon }).addTo(map)
    </script>
  </body>
</html>`
