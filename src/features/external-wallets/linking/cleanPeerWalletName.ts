/** Symbols, pictographs and private marks, with the invisible characters that join and vary them. */
const MARKS =
  /\u200D|\uFE0F|[\u2011-\u26FF\u2700-\u27BF\uE000-\uF8FF\u{1F000}-\u{1F7FF}\u{1F910}-\u{1F9FF}]/gu

/** The name under which a wallet is stored, from the one that its app gives itself. */
export const cleanPeerWalletName = (name?: string) =>
  (name ?? '').replace(MARKS, '').replace(/\s+/g, ' ').trim() || 'UNKNOWN'
