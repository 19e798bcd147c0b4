/** Emoji, other symbols and private-use characters, with the invisible characters that join and vary emoji. */
const MARKS =
  /\u200D|\uFE0F|[\u2011-\u26FF\u2700-\u27BF\uE000-\uF8FF\u{1F000}-\u{1F7FF}\u{1F910}-\u{1F9FF}]/gu

/** The name to store for a wallet, made from the name that the wallet app gives itself. It can be empty. */
export const cleanPeerWalletName = (name?: string) =>
  (name ?? '').replace(MARKS, '').replace(/\s+/g, ' ').trim()
