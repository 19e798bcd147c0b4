/** In the listings, a wallet's link can be missing, null or empty. */
export type WalletLink = string | null | undefined

const isHttpUrl = (link: string) => /^https?:\/\//.test(link)

const withCode = (start: string, pairingUri: string) => `${start}wc?uri=${encodeURIComponent(pairingUri)}`

/** Builds the links that open a wallet app with a pairing code. */
export const CoreUtil = {
  RECOMMENDED_WALLET_AMOUNT: 11,
  isHttpUrl,
  isArray: <Item>(value: Item[] | string | undefined): value is Item[] =>
    Array.isArray(value) && value.length > 0,

  /** `link` is a URL scheme, such as "trust", "trust://" or "argent://app/". */
  formatNativeUrl(link: WalletLink, pairingUri: string): string | undefined {
    if (!link) return undefined
    if (isHttpUrl(link)) return CoreUtil.formatUniversalUrl(link, pairingUri)
    return withCode(link.includes('://') ? link : `${link.replace(/[/:]/g, '')}://`, pairingUri)
  },

  formatUniversalUrl(link: WalletLink, pairingUri: string): string | undefined {
    if (!link) return undefined
    if (!isHttpUrl(link)) return CoreUtil.formatNativeUrl(link, pairingUri)
    return withCode(`${link.replace(/\/$/, '')}/`, pairingUri)
  },
}
