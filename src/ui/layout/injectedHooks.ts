/** A size in window points. */
interface MeasuredLayout {
  height: number
  width: number
}

/** An account of the user's wallet ("EUR", "USD") with the assets that it holds. */
interface WalletAccount {
  asset?: { logoUrl?: string | null } | null
  assetBalances?: { balance?: string | null }[] | null
}

/**
 * What the components of this floor show of features, which it does not know. Each entry is a hook, called by
 * every header, backdrop, wallet chip or amount card that is on screen.
 */
export interface InjectedHooks {
  /** Id of the signed-in user: the colour of a user without a picture follows from it. */
  useUserId: () => string | undefined
  /** The linked wallet that is selected. A failure to load the wallets' pictures goes to the handler. */
  useLinkedWallet: (props?: {
    onErrorHandler?: (error: unknown) => void
  }) => { address: string; imageUrl?: string | null } | undefined
  /** The account that holds an asset; none for an asset that the wallet does not support. */
  useAccountOf: (asset?: { symbol?: string | null; assetId?: string | null }) => WalletAccount | undefined
  /** The notification cards of the home, which unfold over the page. */
  useNotificationDropdown: () => { isExpanded: boolean; collapse: () => void; dismissAll: () => void }
  /** Dimming that the home asks for. */
  useDimming: () => { isOn: boolean; onPress: () => void }
  /** The size of the header, measured once and kept. */
  useHeaderLayout: () => { layout: MeasuredLayout; setLayout: (layout: MeasuredLayout) => void }
}

const nothing = () => {}
const closedDropdown = { isExpanded: false, collapse: nothing, dismissAll: nothing }
const noDimming = { isOn: false, onPress: nothing }
const notMeasured = { layout: { height: 0, width: 0 }, setLayout: nothing }

/** Until the shell has filled them, these show nothing. */
export const injectedHooks: InjectedHooks = {
  useUserId: () => undefined,
  useLinkedWallet: () => undefined,
  useAccountOf: () => undefined,
  useNotificationDropdown: () => closedDropdown,
  useDimming: () => noDimming,
  useHeaderLayout: () => notMeasured,
}

/**
 * Called by the app's shell (`src/app`) when a module of it loads, before anything is drawn that shows the part:
 * hooks must stay the same for as long as a header lives.
 */
export const injectHooks = (parts: Partial<InjectedHooks>) => void Object.assign(injectedHooks, parts)
