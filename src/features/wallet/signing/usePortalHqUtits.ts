import { cardSignerChecker } from './cardSigner'
import { selectedChainIdForMagicWallet, selectedSignerChainId } from './chain'
import { add0x, remove0x } from './hex'
import { handleRawSign } from './rawSign'
import { manageWalletState, portalSigningRequested } from './walletState'

const utilities = {
  handleRawSign,
  add0x,
  remove0x,
  selectedSignerChainId,
  selectedChainIdForMagicWallet,
  manageWalletState,
  portalSigningRequested,
  cardSignerChecker,
}

/** The signing utilities, for screens. */
export const usePortalHqUtits = () => utilities
