/** When the app is built, `plugins/inlineFile.js` replaces each call with the content of the file. */
declare function inlineFile(name: string): string

/** The files for the page with the map. They are large, so the app loads them only when it shows the first map. */
export const mapFiles = {
  script: inlineFile('leaflet/dist/leaflet.js'),
  styles: inlineFile('leaflet/dist/leaflet.css'),
  marker: inlineFile('leaflet/dist/images/marker-icon-2x.png'),
}
