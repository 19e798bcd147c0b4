export interface SelectWalletParams {
  /** Saves the wallet as a recipient with this name, instead of linking it. */
  newRecipientLabel?: string
  /**
   * These four flags choose where the customer goes after linking a wallet. The first one that is true decides. If none
   * is, the page stays open.
   */
  isTopUpFlow?: boolean
  addNewWalletFlow?: boolean
  requiredNewWalletFlow?: boolean
  AutoBuyFlow?: boolean
  /** Runs when the customer presses the back button, before the page closes. */
  customGoBack?: () => void
}

/** The parameters of a link are strings, such as "true". */
export const isTrueParam = (parameter: unknown) => String(parameter) === 'true'
