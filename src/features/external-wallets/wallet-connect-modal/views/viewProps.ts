import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'

/** What the screen that shows the modal gives to its views. */
export interface HostProps {
  /** Enables the copying of the code. */
  onCopyClipboard?: (uri: string) => void
  /** Hears what to tell the customer when a pairing has failed. */
  handleErrors?: (message: string) => void
  /** With a text the list of all wallets shows, filtered by it. */
  searchValue?: string
  onSearch?: (text: string) => void
  phantomOnPress?: () => void
  /** Set to another wallet, its app is opened at once. To open it again, set nothing and then the wallet. */
  selectedWalletInfo?: WalletListing | null
}

export interface ViewProps extends HostProps {
  windowWidth: number
  windowHeight: number
  isPortrait: boolean
}
