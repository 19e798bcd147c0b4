/** Replaced by the file's content while the app is built: `plugins/inlineFile.js`. */
declare function inlineFile(name: string): string

/** What the map's page is made of. Large, so it is loaded with the first map. */
export const mapFiles = {
  script: inlineFile('leaflet/dist/leaflet.js'),
  styles: inlineFile('leaflet/dist/leaflet.css'),
  marker: inlineFile('leaflet/dist/images/marker-icon-2x.png'),
}
