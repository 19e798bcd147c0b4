/** As the listings have it: missing, empty or a text. */
export type WalletLink = string | null | undefined

const isHttpUrl = (link: string) => /^https?:\/\//.test(link)

const withCode = (start: string, pairingUri: string) => `${start}wc?uri=${encodeURIComponent(pairingUri)}`

/** The addresses that open a wallet app with a pairing code. */
export const CoreUtil = {
  RECOMMENDED_WALLET_AMOUNT: 11,
  isHttpUrl,
  isArray: <Item>(value: Item[] | string | undefined): value is Item[] =>
    Array.isArray(value) && value.length > 0,

  /** `link` is a scheme, with or without what follows it. */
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
