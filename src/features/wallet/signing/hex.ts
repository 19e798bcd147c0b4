/** Adds "0x" in front if it is missing. */
export const add0x = (hex: string) => (hex.startsWith('0x') ? hex : `0x${hex}`)

export const remove0x = (hex: string) => (hex.startsWith('0x') ? hex.slice(2) : hex)
