export interface SelectWalletParams {
  /** Saves the wallet as a recipient of this name, in place of linking it. */
  newRecipientLabel?: string
  /** What follows once a wallet is linked. The first of these that is set decides; without one the page stays. */
  isTopUpFlow?: boolean
  addNewWalletFlow?: boolean
  requiredNewWalletFlow?: boolean
  AutoBuyFlow?: boolean
  /** Runs before the way back. */
  customGoBack?: () => void
}

/** A link gives its parameters as text. */
export const isTrueParam = (parameter: unknown) => String(parameter) === 'true'
