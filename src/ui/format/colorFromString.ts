const channel = (hue: number, offset: number) => {
  const distance = (offset + hue / 30) % 12
  const light = 0.62 - 0.25 * Math.max(-1, Math.min(distance - 3, 9 - distance, 1))
  return Math.round(light * 255)
    .toString(16)
    .padStart(2, '0')
}

/** A muted colour, always the same for the same text. It makes people without a picture look different. */
export function colorFromString(text = '') {
  let hash = 0
  for (const letter of text) hash = (hash * 31 + letter.codePointAt(0)!) >>> 0
  const hue = (hash * 137) % 360
  return `#${channel(hue, 0)}${channel(hue, 8)}${channel(hue, 4)}`
}
